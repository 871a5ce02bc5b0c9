import { isIos } from '../device';
import { showAlert } from '../dialogs';

export type PickedFile = {
  /** A complete local address. Uploads, players and pictures take it as it is: never decode or cut it. */
  uri: string;
  name: string;
  /** The MIME type. */
  type: string;
  /** In bytes; 0 where the phone does not say. */
  size: number;
};

export type PhotoShape = {
  /** The provider chooses a square of the photo. */
  cropSquare?: boolean;
  /** A larger photo is scaled down to this many pixels. */
  longestSide?: number;
};

export type PickRequest =
  | ({ from: 'camera' | 'gallery'; kind: 'photo' } & PhotoShape)
  | { from: 'camera' | 'gallery'; kind: 'video' }
  | { from: 'gallery'; kind: 'photoOrVideo'; multiple?: boolean }
  | { from: 'documents'; kind: 'any' | 'audio'; multiple?: boolean };

export type PickResult =
  | { outcome: 'picked'; files: [PickedFile, ...PickedFile[]] }
  | { outcome: 'cancelled' }
  | { outcome: 'refused'; permission: 'camera' | 'gallery' }
  | { outcome: 'failed'; error: unknown };

export const UNKNOWN_TYPE = 'application/octet-stream';

/** An iPhone holds an upload in memory, several times over, and ends an app that takes too much of it. */
const LARGEST_MB = 200;

/** Leaves out those that are too large, and tells the provider which. */
export function withoutTooLarge<File>(
  files: File[],
  look: (file: File) => Pick<PickedFile, 'name' | 'size'>,
) {
  const isTooLarge = (file: File) => isIos() && look(file).size > LARGEST_MB * 2 ** 20;
  const names = files.filter(isTooLarge).map((file) => look(file).name);
  if (names.length > 0) {
    const are = names.length > 1 ? 'are' : 'is';
    showAlert('', `${names.join(', ')} ${are} too large. Please choose a file of up to ${LARGEST_MB} MB.`);
  }
  return files.filter((file) => !isTooLarge(file));
}

export function pickResultOf(picked: PickedFile[]): PickResult {
  const [first, ...others] = withoutTooLarge(picked, (file) => file);
  return first ? { outcome: 'picked', files: [first, ...others] } : { outcome: 'cancelled' };
}

export const allowsSeveral = (request: PickRequest) => 'multiple' in request && request.multiple === true;

export const needsReshaping = (request: PickRequest): request is PickRequest & PhotoShape =>
  request.kind === 'photo' && Boolean(request.cropSquare || request.longestSide);

/** Never larger than it was. */
export function sizeWithin({ width, height }: { width: number; height: number }, longestSide = Infinity) {
  const scale = Math.min(1, longestSide / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** As the picture is saved now, whatever it was. */
export const withEnding = (name: string, ending: 'jpg' | 'png') =>
  `${name.replace(/\.[^.]*$/, '')}.${ending}`;
