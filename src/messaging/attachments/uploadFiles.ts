import type { PickedFile } from '@/platform/files/pickers';
import { logFailure } from '@/services/log';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import type { Outcome } from '@/services/network/outcome';
import { errorText } from '@/services/network/readReply';
import { filePart, uploadFile } from '@/services/network/transfers';
import { sessionNumber } from '@/services/session/sessionNumber';
import { formFields, loadUploadSignature, storeContent, uploadToService } from './api';

export type SendingProgress = { currentFileIndex: number; totalFiles: number; percentCompleted: number };

/** `refusal` holds the server's words, and is empty when it gave none. */
export type NotSent<Item> = { item: Item; refusal: string };

type Sending = {
  sendToList: object[];
  canDownload: boolean;
  onProgress(progress: SendingProgress): void;
  /** Stands around each file's upload, and may leave it out. */
  guard?(file: PickedFile, upload: () => Promise<Outcome>): Promise<Outcome>;
};

/** One after the other, whatever became of the one before. Never rejects; settles with those that did not go. */
export async function sendEach<Item>(
  items: Item[],
  send: (item: Item, position: number) => Promise<Outcome>,
) {
  const session = sessionNumber();
  const notSent: NotSent<Item>[] = [];
  for (const [position, item] of items.entries()) {
    try {
      // The rest must not go out in the name of whoever has signed in since.
      const outcome = session === sessionNumber() ? await send(item, position) : undefined;
      if (!outcome?.isDone) notSent.push({ item, refusal: outcome?.refusal ?? '' });
    } catch (error) {
      logFailure('Sending failed', error);
      notSent.push({ item, refusal: '' });
    }
  }
  return notSent;
}

export function uploadFiles(files: PickedFile[], { sendToList, canDownload, onProgress, guard }: Sending) {
  const fields = { sendToList, attachmentsCount: String(files.length), canDownload: String(canDownload) };
  return sendEach(files, (file, position) => {
    const showPercent = (percentCompleted: number) =>
      onProgress({ currentFileIndex: position + 1, totalFiles: files.length, percentCompleted });
    showPercent(0);
    const upload = () =>
      uploadOne(file, `file${position + 1}`, fields, (sent, total) =>
        showPercent(total > 0 ? Math.round((sent * 100) / total) : 0),
      );
    return guard ? guard(file, upload) : upload();
  });
}

async function uploadOne(
  file: PickedFile,
  partName: string,
  fields: object,
  onProgress: (sent: number, total: number) => void,
): Promise<Outcome> {
  const signature = await loadUploadSignature(file.name);
  if (signature.useTarvex === false || signature.useTarvex === 0) {
    const address = ApiEndpoints.SEND_MULTIPLE_ATTACHMENT_MESSAGE;
    const isDone = await uploadFile(address, [filePart(partName, file)], formFields(fields), onProgress);
    return { isDone, refusal: '' };
  }
  const { success, url, size, checkSum, ...words } = await uploadToService(file, signature, onProgress);
  if (success !== true && success !== 1) return { isDone: false, refusal: errorText(words) };
  const { name, type } = file;
  return storeContent({ ...fields, url, size, checkSum, fileName: name, name, contentType: type });
}
