import type { PickedFile } from '@/platform/files/pickers';
import type { UploadPart } from '@/platform/storage/transfer';
import { doneUnlessRefused } from '@/services/network/changes';
import { anything, dictionary, either, exactFlag, number, text } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { filePart, uploadsOf, type Watching } from '@/services/network/transfers';
import type { Id } from '../routes';

/** Whom a file goes to: a student's chat or a group's. Only the ids that are known. */
export type Addressee = { msgThreadId?: Id; attendeeId?: Id; enquiryId?: Id; batchId?: Id };

export const server = requestsOf({
  /** All of it goes back, unread, with the file. */
  GET_FILE_UPLOAD_SIGNATURE: dictionary(anything),
  STORE_FILE_API_RESPONSE: serverReply,
  SEND_MULTIPLE_ATTACHMENT_MESSAGE: anyAnswer,
  SEND_EXISTING_ATTACHMENT: serverReply,
  SEND_CLASS_RECORDING: serverReply,
});

export const uploads = uploadsOf({
  FILE_UPLOAD_API: replyWith({
    success: either(exactFlag, number),
    url: text,
    size: anything,
    checkSum: text,
  }),
});

export const loadUploadSignature = (fileName: string, signal?: AbortSignal) =>
  server.get('GET_FILE_UPLOAD_SIGNATURE', { fileName }, { signal });

export const formFields = (fields: object): UploadPart[] =>
  Object.entries(fields).map(([name, value]) => ({
    name,
    data: typeof value === 'object' ? JSON.stringify(value) : String(value),
  }));

export const uploadToService = (file: PickedFile, signature: object, watching: Watching) =>
  uploads.upload(
    'FILE_UPLOAD_API',
    [filePart('file', file), ...formFields({ ...signature, contentType: 'CONTENT' })],
    watching,
  );

export const storeContent = async (content: Record<string, unknown>, signal?: AbortSignal) =>
  doneUnlessRefused(await server.post('STORE_FILE_API_RESPONSE', content, { signal }));

/** A student's chat takes all files at once as `courseContentIds`, a group's one at a time as `id`. */
export const sendStoredFiles = async (
  files: { courseContentIds: string } | { id: Id },
  { msgThreadId, ...addressee }: Addressee,
  canDownload: boolean,
  signal: AbortSignal,
) =>
  doneUnlessRefused(
    await server.get(
      'SEND_EXISTING_ATTACHMENT',
      { ...files, ...addressee, messageThreadId: msgThreadId, canDownload },
      { signal },
    ),
  );

export const sendClassRecording = async (
  liveClassId: Id,
  unitName: string,
  addressee: Addressee,
  signal: AbortSignal,
) =>
  doneUnlessRefused(
    await server.post('SEND_CLASS_RECORDING', { liveClassId, unitName, ...addressee }, { signal }),
  );
