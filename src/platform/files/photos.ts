import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import BlobUtil from 'react-native-blob-util';
import { type PhotoShape, type PickedFile, sizeWithin, withEnding } from './pickTypes';

/**
 * Most students cannot open a HEIC photo, which only an iPhone's gallery converts by itself. Several are done one after
 * the other: each takes some 50 MB of memory.
 */
export async function withoutHeic(file: PickedFile): Promise<PickedFile> {
  return /^image\/hei[cf]/.test(file.type) ? asJpeg(file).catch(() => file) : file;
}

async function asJpeg(file: PickedFile) {
  const photo = await ImageManipulator.manipulate(file.uri).renderAsync();
  const jpeg = await savePhoto(photo, file, 0.9);
  photo.release();
  return jpeg;
}

export async function reshape(
  file: PickedFile,
  { cropSquare, longestSide }: PhotoShape,
): Promise<PickedFile> {
  // Measured here, upright: the picker may report a turned photo's sides as they are stored.
  const photo = await ImageManipulator.manipulate(file.uri).renderAsync();
  const side = Math.min(photo.width, photo.height);
  const kept = cropSquare ? { width: side, height: side } : { width: photo.width, height: photo.height };
  // An iPhone's crop frame can be left partly empty, and then yields no square.
  const shaped = await ImageManipulator.manipulate(photo)
    .crop({
      originX: Math.floor((photo.width - kept.width) / 2),
      originY: Math.floor((photo.height - kept.height) / 2),
      ...kept,
    })
    .resize(sizeWithin(kept, longestSide))
    .renderAsync();
  return savePhoto(shaped, file, 1);
}

async function savePhoto(photo: ImageRef, { name, type }: PickedFile, compress: number): Promise<PickedFile> {
  // On Android a JPEG turns what is transparent black.
  const isPng = /png|webp|gif/.test(type);
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri } = await photo.saveAsync({ format, compress });
  const { size } = await BlobUtil.fs.stat(decodeURIComponent(uri.replace(/^file:\/\//, '')));
  return { uri, name: withEnding(name, isPng ? 'png' : 'jpg'), type: `image/${format}`, size: Number(size) };
}
