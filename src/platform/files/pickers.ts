import { getDocumentAsync } from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import BlobUtil from 'react-native-blob-util';
import { modalsAtRest } from '../common/ModalTurn';
import { isAllowed } from '../common/permissionTurns';
import { isIos } from '../device';
import { toast } from '../dialogs';
import { intoCache, tellNoRoom } from './copies';
import { keptAwake } from './keptAwake';
import { reshape, withoutHeic } from './photos';
import {
  allowsSeveral,
  needsReshaping,
  type PickedFile,
  type PickRequest,
  type PickResult,
  pickResultOf,
  UNKNOWN_TYPE,
} from './pickTypes';

export type { PickedFile, PickRequest } from './pickTypes';

type Asset = Pick<ImagePicker.ImagePickerAsset, 'uri' | 'fileName' | 'mimeType' | 'fileSize' | 'type'>;

/** Never rejects. */
export async function pickFiles(request: PickRequest): Promise<PickResult> {
  await modalsAtRest();
  try {
    if (request.from === 'documents') return pickResultOf(await pickDocuments(request));
    const { getCameraPermissionsAsync, requestCameraPermissionsAsync } = ImagePicker;
    if (
      request.from === 'camera' &&
      !(await isAllowed(getCameraPermissionsAsync, requestCameraPermissionsAsync))
    ) {
      return { outcome: 'refused', permission: 'camera' };
    }
    return pickResultOf(await pickMedia(request));
  } catch (error) {
    // The system's gallery opens without a permission, but may need one to hand over an original. Up to Android 9
    // the camera, which is allowed by now, needs the same one to store its photo.
    const isRefusal = /PERMISSION/.test(String((error as { code?: string } | undefined)?.code));
    if (isRefusal && request.from !== 'documents') return { outcome: 'refused', permission: 'gallery' };
    // Android's word for a copy that found no room.
    if (String(error).includes('ENOSPC')) {
      tellNoRoom();
      return { outcome: 'cancelled' };
    }
    return { outcome: 'failed', error };
  }
}

async function pickDocuments(request: PickRequest): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({
    type: request.kind === 'audio' ? 'audio/*' : '*/*',
    multiple: allowsSeveral(request),
    // Android's picker copies on the thread that draws, which a file from a cloud drive may hold up for a minute.
    copyToCacheDirectory: isIos(),
  });
  const isSlow = setTimeout(() => toast('Opening the file...'), 1000);
  const files = (assets ?? []).map(async ({ uri, name, mimeType, size }) => ({
    uri: isIos() ? uri : await intoCache('cp', uri, name),
    name,
    type: mimeType ?? UNKNOWN_TYPE,
    size: size ?? 0,
  }));
  return readable(await Promise.all(files).finally(() => clearTimeout(isSlow)));
}

/** What was taken, from that time on, while Android had closed the app behind the camera. */
export async function filesOfLostPick(request: PickRequest, since: number): Promise<PickedFile[]> {
  const result = await ImagePicker.getPendingResultAsync();
  if (result && 'assets' in result) return asRequested(result.assets, request);
  // The library forgets that with the app's process. The gallery's files are lost then, but the camera's is still there.
  // One that was left without a photo leaves an empty file.
  if (request.from !== 'camera') return [];
  const stored = await BlobUtil.fs.lstat(`${BlobUtil.fs.dirs.CacheDir}/ImagePicker`).catch(() => []);
  const [newest] = stored
    .filter(({ size, lastModified }) => Number(size) > 0 && Number(lastModified) >= since)
    .sort((one, other) => Number(other.lastModified) - Number(one.lastModified));
  if (!newest) return [];
  const type = request.kind === 'video' ? 'video' : 'image';
  return asRequested([{ uri: `file://${newest.path}`, type, fileSize: Number(newest.size) }], request);
}

async function pickMedia(request: PickRequest): Promise<PickedFile[]> {
  const { from, kind } = request;
  const launch = from === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  const options: ImagePicker.ImagePickerOptions = {
    mediaTypes: kind === 'photo' ? ['images'] : kind === 'video' ? ['videos'] : ['images', 'videos'],
    allowsMultipleSelection: allowsSeveral(request),
    allowsEditing: request.kind === 'photo' && request.cropSquare === true,
    aspect: [1, 1],
    quality: 1,
    preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
    // An iPhone's own recording of two minutes is too large to send. Its gallery hands over a smaller copy; its camera
    // makes none, and every better quality may become too large.
    ...(kind === 'video' && {
      preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Current,
      videoExportPreset: ImagePicker.VideoExportPreset.H264_1280x720,
      videoQuality: ImagePicker.UIImagePickerControllerQualityType.VGA640x480,
    }),
  };
  // An iPhone converts a video after its gallery has closed, which may take a minute.
  const { assets } = await keptAwake(() => launch(options));
  return asRequested(assets, request);
}

async function asRequested(assets: Asset[] | null, request: PickRequest) {
  const files = (assets ?? []).map(toFile);
  return needsReshaping(request) ? Promise.all(files.map((file) => reshape(file, request))) : readable(files);
}

async function readable(files: PickedFile[]) {
  const converted: PickedFile[] = [];
  for (const file of files) converted.push(await withoutHeic(file));
  return converted;
}

function toFile({ uri, fileName, mimeType, fileSize, type }: Asset): PickedFile {
  return {
    uri,
    name: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
    type: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
    size: fileSize ?? 0,
  };
}
