import {
  allowsSeveral,
  needsReshaping,
  type PhotoShape,
  type PickedFile,
  type PickRequest,
  sizeWithin,
  UNKNOWN_TYPE,
  withEnding,
} from '../files/pickTypes';
import { askOnSheet } from './sheet';

const ACCEPTED: Record<PickRequest['kind'], string> = {
  photo: 'image/*',
  video: 'video/*',
  photoOrVideo: 'image/*,video/*',
  audio: 'audio/*',
  any: '',
};
const PREVIEW_SIDE = 480;

type Area = { x: number; y: number; width: number; height: number };

/** The browser's file dialog stands for the camera, the gallery and the documents alike. */
export async function chooseFiles(request: PickRequest): Promise<PickedFile[]> {
  const chosen = await openFileDialog(request);
  const files = chosen[0] && needsReshaping(request) ? await reshape(chosen[0], request) : chosen;
  return files.map((file) => ({
    uri: URL.createObjectURL(file),
    name: file.name,
    type: file.type || UNKNOWN_TYPE,
    size: file.size,
  }));
}

function openFileDialog(request: PickRequest) {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    hidden: true,
    accept: ACCEPTED[request.kind],
    multiple: allowsSeveral(request),
  });
  if (request.from === 'camera') input.setAttribute('capture', 'user');
  document.body.append(input);
  return new Promise<File[]>((resolve) => {
    input.onchange = input.oncancel = () => resolve([...(input.files ?? [])]);
    input.click();
  }).finally(() => input.remove());
}

async function reshape(file: File, { cropSquare, longestSide }: PhotoShape): Promise<File[]> {
  const photo = await createImageBitmap(file);
  const area = cropSquare
    ? await askForSquare(photo)
    : { x: 0, y: 0, width: photo.width, height: photo.height };
  if (!area) return [];
  const canvas = Object.assign(document.createElement('canvas'), sizeWithin(area, longestSide));
  draw(canvas, photo, area);
  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!jpeg) throw new Error('The photo could not be saved');
  return [new File([jpeg], withEnding(file.name, 'jpg'), { type: jpeg.type })];
}

async function askForSquare(photo: ImageBitmap): Promise<Area | undefined> {
  const percent = { Zoom: 0, Across: 50, Down: 50 };
  let preview: HTMLCanvasElement | null = null;

  function square(): Area {
    const side = Math.min(photo.width, photo.height) / (1 + percent.Zoom / 50);
    const x = ((photo.width - side) * percent.Across) / 100;
    return { x, y: ((photo.height - side) * percent.Down) / 100, width: side, height: side };
  }

  const body = (
    <>
      <canvas
        width={PREVIEW_SIDE}
        height={PREVIEW_SIDE}
        ref={(canvas) => {
          preview = canvas;
          draw(preview, photo, square());
        }}
      />
      {(['Zoom', 'Across', 'Down'] as const).map((name) => (
        <label key={name}>
          {name}
          <input
            type="range"
            defaultValue={percent[name]}
            onChange={({ target }) => {
              percent[name] = target.valueAsNumber;
              draw(preview, photo, square());
            }}
          />
        </label>
      ))}
    </>
  );
  const answer = await askOnSheet({
    title: 'Crop photo',
    body,
    answers: ['Crop', 'Cancel'],
    onBack: 'Cancel',
  });
  return answer === 'Crop' ? square() : undefined;
}

function draw(canvas: HTMLCanvasElement | null, photo: ImageBitmap, { x, y, width, height }: Area) {
  const pen = canvas?.getContext('2d');
  if (!canvas || !pen) return;
  // A JPEG turns what is transparent black.
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.drawImage(photo, x, y, width, height, 0, 0, canvas.width, canvas.height);
}
