export type UploadPart = {
  name: string;
  /** The text of a field or, where `filename` is given, the local address of the file. */
  data: string;
  filename?: string;
  type?: string;
};

export type Upload = {
  url: string;
  method?: string;
  headers: Record<string, string>;
  parts: UploadPart[];
  onProgress?: (sent: number, total: number) => void;
  /** Aborting it stops the upload, which then rejects. */
  signal?: AbortSignal;
};

export type UploadReply = { status: number; text: string };

/** A large video may take any time on a slow line, so only silence ends an upload. */
export const LONGEST_SILENCE = 120_000;

/** Sent with XMLHttpRequest: `fetch` reports no progress, and on phones it refuses file parts. */
export function sendMultipart({ url, method = 'POST', headers, onProgress, signal }: Upload, form: FormData) {
  const request = new XMLHttpRequest();
  const stop = () => request.abort();
  let silence: ReturnType<typeof setTimeout> | undefined;

  return new Promise<UploadReply>((resolve, reject) => {
    if (signal?.aborted) return reject(new Error('The upload was cancelled'));
    signal?.addEventListener('abort', stop);
    const stillAlive = () => {
      clearTimeout(silence);
      silence = setTimeout(stop, LONGEST_SILENCE);
    };

    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) {
      // The client writes this one itself, together with the boundary between the parts.
      if (name.toLowerCase() !== 'content-type') request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => {
      stillAlive();
      onProgress?.(loaded, total);
    };
    request.onload = () => {
      // It cannot be kept from following a redirect, but a stranger's answer must not count as ours.
      if (new URL(request.responseURL || url).origin !== new URL(url).origin)
        reject(new Error('The upload was redirected'));
      else resolve({ status: request.status, text: request.responseText });
    };
    request.onerror = () => reject(new Error('No connection to the server'));
    request.onabort = request.ontimeout = () => reject(new Error('No answer from the server'));
    stillAlive();
    request.send(form);
  }).finally(() => {
    clearTimeout(silence);
    signal?.removeEventListener('abort', stop);
  });
}
