import type { PickedFile } from '@/platform/files/pickers';
import { formatDate } from '@/services/dates/DateUtils';
import type { Sending } from '../outbox/sending';
import type { ChosenRecording, StoredFile } from '../stored-files/api';

export type ChosenItem = PickedFile | StoredFile | ChosenRecording;

export const isRecording = (item: ChosenItem): item is ChosenRecording => 'isClassRecording' in item;
export const isOnPhone = (item: ChosenItem): item is PickedFile => 'uri' in item;
export const isStored = (item: ChosenItem): item is StoredFile => 'id' in item;

export const nameOf = (item: ChosenItem) =>
  isRecording(item) ? item.title : isOnPhone(item) ? item.name : (item.fileName ?? '');

const IMAGE_TYPES = /^(image\/(jpeg|jpg|png|heic|heif)|\.(jpg|png|heic|HEIC|heif))$/;

/** All but "image" and "pdf" are the names of the server's icons. */
export function kindOf(file: { mime?: string; type?: string }) {
  const type = file.mime || file.type || '';
  if (IMAGE_TYPES.test(type)) return 'image';
  if (type === 'application/pdf') return 'pdf';
  if (type.startsWith('video/')) return 'video';
  if (type.startsWith('audio')) return 'audio';
  if (type.endsWith('.document') || type === 'text/plain') return 'docs';
  return type.includes('powerpoint') ? 'ppt' : 'file';
}

/** What the student cannot open in the app can only be downloaded, so there is nothing to choose. */
export const offersDownloadChoice = (file: PickedFile | StoredFile) =>
  !['ppt', 'file'].includes(kindOf(file));

/**
 * The names under which photos and videos are uploaded. The pickers tell no date, so it is `now`. One that is
 * chosen again after a failure keeps its name, by which the server's copy would be known.
 */
export function withImageNames(
  files: PickedFile[],
  now: number,
  isIphoneCamera: boolean,
  notSent: readonly Pick<Sending, 'name' | 'version'>[],
): PickedFile[] {
  return files.map((file, position) => {
    const again = notSent.find(({ version }) => version && version === file.size);
    if (again?.name) return { ...file, name: again.name };
    const stamp = isIphoneCamera ? formatDate(now, 'DD-MM-YY_hh-mmA') : now + position;
    return { ...file, name: `IMG_${stamp}${/\.\w+$/.exec(file.name)?.[0] ?? ''}` };
  });
}
