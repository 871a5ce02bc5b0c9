import { isIos } from '../device';

export type UploadPart = {
  name: string;
  /** The text of a field or, where `filename` is given, the local address of the file. */
  data: string;
  /** "" makes a file part without content, as a form sends whose file was not chosen. */
  filename?: string;
  type?: string;
};

export type Upload = {
  url: string;
  method?: 'POST';
  headers: Record<string, string>;
  parts: UploadPart[];
  onProgress?: (sent: number, total: number) => void;
  /** Aborting it stops the upload, which then rejects. */
  signal?: AbortSignal;
};

export type UploadReply = { status: number; text: string };

/**
 * A large video may take any time on a slow line, so only silence ends an upload. What has arrived may keep the
 * server busy for another second for each megabyte.
 */
export const LONGEST_SILENCE = 120_000;

/** One way of sending the parts. It calls `onProgress` as bytes leave. */
type Carrier = (onProgress: (sent: number, total: number) => void) => {
  reply: Promise<UploadReply>;
  /** Makes `reply` reject. */
  stop(): void;
};

/** Stops the carrier when the upload is cancelled or falls silent. */
export async function watchUpload({ onProgress, signal }: Upload, carry: Carrier) {
  if (signal?.aborted) throw new Error('The upload was cancelled');
  const { reply, stop } = carry((sent, total) => {
    clearTimeout(silence);
    silence = setTimeout(stop, LONGEST_SILENCE + sent / 1000);
    onProgress?.(sent, total);
  });
  let silence = setTimeout(stop, LONGEST_SILENCE);
  signal?.addEventListener('abort', stop);
  return reply.finally(() => {
    clearTimeout(silence);
    signal?.removeEventListener('abort', stop);
  });
}

/** Sent with XMLHttpRequest: `fetch` reports no progress, and on phones it refuses file parts. */
export function sendMultipart(upload: Upload, form: FormData, request = new XMLHttpRequest()) {
  const { url, method = 'POST', headers } = upload;
  return watchUpload(upload, (onProgress) => {
    const abort = () => request.abort();
    let stop = abort;
    const reply = new Promise<UploadReply>((resolve, reject) => {
      // An iPhone reads the whole file first, and until then it would go on all the same.
      if (isIos())
        stop = () => {
          request.upload.onprogress = abort;
          reject(new Error('The upload was stopped'));
        };
      request.open(method, url);
      for (const [name, value] of Object.entries(headers)) {
        // The client writes this one itself, together with the boundary between the parts.
        if (name.toLowerCase() !== 'content-type') request.setRequestHeader(name, value);
      }
      request.upload.onprogress = ({ loaded, total }) => {
        stop = abort;
        onProgress(loaded, total);
      };
      request.onload = () => {
        // An iPhone follows a redirect, though without the session. A stranger's answer must not count as ours.
        if (new URL(request.responseURL || url).origin !== new URL(url).origin)
          reject(new Error('The upload was redirected'));
        else resolve({ status: request.status, text: request.responseText });
      };
      request.onerror = () => reject(new Error('No connection to the server'));
      request.onabort = request.ontimeout = () => reject(new Error('No answer from the server'));
      request.send(form);
    });
    return { reply, stop: () => stop() };
  });
}
