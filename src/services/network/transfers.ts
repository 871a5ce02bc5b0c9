import { isAndroid } from '@/platform/device';
import type { PickedFile } from '@/platform/files/pickers';
import {
  type Download,
  downloadFile,
  type Upload,
  type UploadPart,
  upload,
} from '@/platform/storage/transfer';
import { clock } from '../clock';
import { PremissionUtils } from '../device/PremissionUtils';
import { logFailure } from '../log';
import { rememberSession, untilSessionEnds } from '../session/untilSessionEnds';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { ApiEndpoints } from './ApiEndpoints';
import { parseReply } from './ApiUtil';
import type { EndpointName } from './endpointPaths';
import { jsonText, type ValueOf } from './fields';
import { RequestError, tellFailure } from './RequestError';
import { type ServerReply, serverReply } from './readReply';
import { readByRow } from './replies';
import { readIdentity } from './requestObject';
import { validateUrl } from './SafeLink';

export type Watching = Pick<Upload, 'onProgress' | 'signal'>;

export function filePart(name: string, file: PickedFile, filename = file.name): UploadPart {
  return { name, data: file.uri, filename, type: file.type };
}

/** A multipart POST of files, then fields. Rejects without a readable answer. */
export async function uploadFile(
  url: string,
  files: UploadPart[],
  fields: UploadPart[],
  watching: Watching,
): Promise<ServerReply> {
  const { status, text } = await send(
    { url, parts: [...files, ...fields], ...watching },
    { source: settings.SOURCE },
  );
  const reply = status === 200 ? jsonText(serverReply)(text) : undefined;
  if (!reply) throw new RequestError('unusable', `The upload has no readable answer (status ${status})`);
  return reply;
}

/** What `requestsOf` is for JSON requests, for multipart ones. */
export function uploadsOf<Rows extends object>(rows: Rows) {
  const upload = async <Name extends keyof Rows & EndpointName>(
    endpoint: Name,
    parts: UploadPart[],
    watching?: Watching,
  ) => {
    const body = await RNFetchBlobCreateRequest(ApiEndpoints[endpoint], 'POST', parts, watching);
    if (!body) throw new RequestError('unusable', 'The upload was not taken');
    return readByRow(rows, endpoint, () => body) as ValueOf<Rows[Name]>;
  };
  return { rows, upload };
}

/** A multipart request with a JSON reply. No reply for a status other than 200; rejects without an answer. */
export async function RNFetchBlobCreateRequest(
  url: string,
  method: 'POST',
  parts: UploadPart[],
  watching?: Watching,
) {
  const { status, text } = await send({ url, method, parts, ...watching });
  if (status === 200) return parseReply(text);
  logFailure('failed');
  return undefined;
}

/** Saves a file from its address; an iPhone shows it. */
export const saveFile = (file: Download) => untilSessionEnds(downloadFile(file, rememberSession()));

/** Saves an invoice. */
export async function download(address: string) {
  if (isAndroid() && !(await PremissionUtils.askForStoragePermission())) {
    showSnackBarMessage('negetive', 'please give the permission to download the file');
    return;
  }
  try {
    const url = validateUrl(address);
    if (!url) throw new RequestError('unusable', 'The invoice has no web address');
    const { token, memberId } = await readIdentity(url);
    const headers = {
      'cache-control': 'no-cache',
      source: settings.SOURCE,
      appType: settings.APP_TYPE,
      ...(token && { 'X-Auth-Token': token }),
      ...(memberId && { memberId }),
    };
    const now = clock.date();
    const stamp = Math.floor(now.getTime() + now.getSeconds() / 2);
    const fileName = isAndroid() ? `invoice_${stamp}.pdf` : 'invoice.pdf';
    await saveFile({ url, headers, fileName, mimeType: 'application/pdf', description: 'Invoice' });
    if (isAndroid()) showSnackBarMessage('positive', 'Invoice is downloaded');
  } catch (error) {
    tellFailure(error);
  }
}

async function send(request: Omit<Upload, 'headers'>, extraHeaders?: Record<string, string>) {
  const requireSession = rememberSession();
  const { token } = await readIdentity(request.url);
  requireSession();
  const headers = { ...extraHeaders, appType: settings.APP_TYPE, ...(token && { 'X-Auth-Token': token }) };
  const reply = await untilSessionEnds(upload({ ...request, headers }).catch(() => undefined));
  if (!reply && request.signal?.aborted) throw new RequestError('cancelled', 'The upload was cancelled');
  if (!reply) throw new RequestError('noAnswer', 'No connection');
  return reply;
}
