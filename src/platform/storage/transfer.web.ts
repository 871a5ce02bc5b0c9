import { LONGEST_SILENCE, sendMultipart, type Upload, type UploadReply } from '../common/multipart';
import { safeFileName } from '../common/safeFileName';
import { hasPage } from '../pretend/browserStorage';
import { record } from '../pretend/phoneState';
import type { Download } from './transfer';

export async function upload(request: Upload): Promise<UploadReply> {
  const form = new FormData();
  for (const { name, data, filename, type } of request.parts) {
    if (filename) {
      const content = await (await fetch(data)).blob();
      form.append(name, new File([content], filename, { type: type ?? content.type }));
    } else if (filename === '') form.append(name, new Blob(), filename);
    else form.append(name, data);
  }
  if (!hasPage) return sendMultipart(request, form);
  const frame = await frameConfinedTo(new URL(request.url).origin);
  const { XMLHttpRequest: ConfinedRequest } = frame.contentWindow as typeof window;
  return sendMultipart(request, form, new ConfinedRequest()).finally(() => frame.remove());
}

/** An XMLHttpRequest takes the session along any redirect, unless its page may reach one origin only. */
function frameConfinedTo(origin: string) {
  const frame = document.createElement('iframe');
  frame.srcdoc = `<meta http-equiv="Content-Security-Policy" content="connect-src ${origin}">`;
  return new Promise<HTMLIFrameElement>((resolve) => {
    frame.onload = () => resolve(frame);
    document.head.append(frame);
  });
}

export async function downloadFile(
  { url, headers, ...download }: Download,
  beforeShowing = () => {},
): Promise<void> {
  const fileName = safeFileName(download.fileName);
  const reply = await fetch(url, {
    headers,
    redirect: 'X-Auth-Token' in headers ? 'error' : 'follow',
    signal: hasPage ? AbortSignal.timeout(LONGEST_SILENCE) : null,
  });
  if (reply.status !== 200) throw new Error(`The download ended with status ${reply.status}`);
  const content = await reply.blob();
  beforeShowing();

  if (hasPage) {
    const href = URL.createObjectURL(content);
    Object.assign(document.createElement('a'), { href, download: fileName }).click();
    setTimeout(() => URL.revokeObjectURL(href), 60_000);
  }
  record('saved', fileName);
}

export const forgetDownloads = async (): Promise<void> => undefined;

export const deleteOldCopies = async (_isAwaited: () => Promise<boolean>): Promise<void> => undefined;
