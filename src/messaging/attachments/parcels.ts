import type { PickedFile } from '@/platform/files/pickers';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { doneUnlessRefused } from '@/services/network/changes';
import { Refusal } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { filePart, uploadFile, type Watching } from '@/services/network/transfers';
import type { Parcel, Post } from '../outbox/Outbox';
import { lookOfFile, lookOfRecording } from '../outbox/sending';
import {
  type Addressee,
  formFields,
  loadUploadSignature,
  sendClassRecording,
  sendStoredFiles,
  storeContent,
  uploadToService,
} from './api';
import { type ChosenItem, isOnPhone, isRecording, isStored, nameOf } from './chosenItems';

export type SendingProgress = { currentFileIndex: number; totalFiles: number; percentCompleted: number };
type OnProgress = (progress: SendingProgress) => void;

/** The items of one choice are all of one kind. */
export function parcelsOf(
  items: ChosenItem[],
  addressee: Addressee,
  canDownload: boolean,
  onProgress: OnProgress,
): Parcel[] {
  if (items.every(isOnPhone)) return uploadParcels(items, [addressee], canDownload, onProgress);
  if (items.every(isRecording)) {
    return items.map(({ liveClassId, title }) => ({
      look: lookOfRecording(liveClassId),
      name: title,
      prepare: async () => (signal) => sendClassRecording(liveClassId, title, addressee, signal),
    }));
  }

  const files = items.filter(isStored);
  const parcelOf = (names: string[], position: number, ids: Parameters<typeof sendStoredFiles>[0]) => ({
    look: lookOfFile(names[0] ?? ''),
    version: Object.values(ids).join(),
    name: names.join(', '),
    prepare: async (): Promise<Post> => {
      onProgress({ currentFileIndex: position + 1, totalFiles: files.length, percentCompleted: 0 });
      return (signal) => sendStoredFiles(ids, addressee, canDownload, signal);
    },
  });
  // A group takes one file at a time, a student all at once.
  return addressee.batchId === undefined
    ? [parcelOf(files.map(nameOf), 0, { courseContentIds: files.map(({ id }) => id).join(',') })]
    : files.map((file, position) => parcelOf([nameOf(file)], position, { id: file.id }));
}

/** The server would shorten a longer name, and then not be seen to have the file. */
const LONGEST_NAME = 80;

/** Its end, which says what it is. Half an emoji at its beginning could not be sent. */
const shortName = (name: string) => name.slice(-LONGEST_NAME).replace(/^[\uDC00-\uDFFF]/, '');

export function uploadParcels(
  given: PickedFile[],
  sendToList: object[],
  canDownload: boolean,
  onProgress: OnProgress,
): Parcel[] {
  const files = given.map((file) => ({ ...file, name: shortName(file.name) }));
  const fields = { sendToList, attachmentsCount: String(files.length), canDownload: String(canDownload) };
  return files.map((file, position) => ({
    look: lookOfFile(file.name),
    version: file.size,
    name: file.name,
    prepare(signal) {
      const showPercent = (percentCompleted: number) =>
        onProgress({ currentFileIndex: position + 1, totalFiles: files.length, percentCompleted });
      showPercent(0);
      return prepareUpload(file, `file${position + 1}`, fields, {
        signal,
        onProgress: (sent, total) => showPercent(total > 0 ? Math.round((sent * 100) / total) : 0),
      });
    },
  }));
}

/** A file that only the upload service has is in no chat yet. */
async function prepareUpload(
  file: PickedFile,
  partName: string,
  fields: object,
  watching: Watching,
): Promise<Post> {
  const signature = await loadUploadSignature(file.name, watching.signal);
  if (signature.useTarvex === false || signature.useTarvex === 0) {
    const address = ApiEndpoints.SEND_MULTIPLE_ATTACHMENT_MESSAGE;
    return async () =>
      doneUnlessRefused(await uploadFile(address, [filePart(partName, file)], formFields(fields), watching));
  }
  const { success, url, size, checkSum, ...words } = await uploadToService(file, signature, watching);
  if (success !== true && success !== 1) return () => Promise.reject(new Refusal(errorText(words)));
  const { name, type } = file;
  const content = { ...fields, url, size, checkSum, fileName: name, name, contentType: type };
  return (signal) => storeContent(content, signal);
}
