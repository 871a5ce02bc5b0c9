import BlobUtil from 'react-native-blob-util';
import {
  sendMultipart,
  type Upload,
  type UploadPart,
  type UploadReply,
  watchUpload,
} from '../common/multipart';
import { safeFileName } from '../common/safeFileName';
import { isAndroid } from '../device';
import { tellNoRoom } from '../files/copies';
import { keptAwake } from '../files/keptAwake';

export type { Upload, UploadPart } from '../common/multipart';
export { deleteOldCopies } from '../files/copies';

export type Download = {
  url: string;
  headers: Record<string, string>;
  /** Only its last path segment counts, and of that only letters, digits, "-", "_" and ".". */
  fileName: string;
  mimeType: string;
  /** Shown in the notification of Android's download manager. */
  description: string;
};

/** Resolves with whatever the server answers, else rejects. */
export const upload = (request: Upload): Promise<UploadReply> =>
  // Android's XMLHttpRequest would carry the session along a redirect; the iPhone's leaves it behind.
  keptAwake(() =>
    isAndroid() && carriesSession(request) ? uploadWithoutRedirect(request) : uploadForm(request),
  );

/** Android streams each file from its address; an iPhone reads it into memory. */
function uploadForm(request: Upload) {
  const form = new FormData();
  for (const { name, data, filename, type = 'application/octet-stream' } of request.parts) {
    if (filename === undefined) form.append(name, data);
    else {
      const content = filename ? { uri: fileAddress(data) } : { string: '' };
      // A phone's FormData takes a file as this record, which the browser's types do not know. It would write the
      // record's own `name` percent-encoded, and students would see it so; the part's name it leaves as it is.
      form.append(`${name}"; filename="${headerText(filename)}`, { ...content, type } as unknown as Blob);
    }
  }
  return sendMultipart(request, form);
}

async function uploadWithoutRedirect(request: Upload) {
  const parts = await Promise.all(request.parts.map(nativePart));
  const headers = { ...request.headers, 'Content-Type': 'multipart/form-data' };
  return watchUpload(request, (onProgress) => {
    // Its own limit would end an upload whose server is slow to answer. `watchUpload` tells that from silence.
    const task = BlobUtil.config({ followRedirect: false, timeout: 0 })
      .fetch(request.method ?? 'POST', request.url, headers, parts)
      .uploadProgress(onProgress);
    return {
      reply: task.then(async (reply) => ({ status: reply.info().status, text: String(await reply.text()) })),
      stop: () => void task.cancel(),
    };
  });
}

async function nativePart({ name, data, filename, type = 'application/octet-stream' }: UploadPart) {
  if (filename === undefined) return { name, data };
  if (filename === '') return { name, data: '', filename, type };
  const address = fileAddress(data);
  const path = address.startsWith('file:') ? decodeURIComponent(address.replace(/^file:\/\//, '')) : address;
  // The library copies it into the form, and sends an empty one if it is missing or finds no room.
  const [{ size }, { internal_free }] = await Promise.all([BlobUtil.fs.stat(path), BlobUtil.fs.df()]);
  if (Number(internal_free) < size) {
    // Android closes an alert for the next one, and whoever uploads may tell of the failure a second later.
    setTimeout(tellNoRoom, 2000);
    throw new Error('The phone has no room for an upload');
  }
  return { name, data: BlobUtil.wrap(path), filename: headerText(filename), type };
}

/** Both ways write a name into its part's header as it is. A server keeps only what follows the last slash. */
const headerText = (filename: string) =>
  filename.replaceAll('/', '_').replace(/["\r\n]/g, encodeURIComponent);

/**
 * Android saves to the download folder; an iPhone shows the file. Rejects unless it arrived. `beforeShowing` may
 * throw: the file is deleted then.
 */
export async function downloadFile(download: Download, beforeShowing = () => {}): Promise<void> {
  const { url, headers, mimeType, description } = download;
  const fileName = safeFileName(download.fileName);
  const { dirs } = BlobUtil.fs;
  if (isAndroid()) {
    // The download manager fails by itself on a bad status. It cannot be kept from following a redirect,
    // so it is given the session only for an address that has just answered without one.
    if (carriesSession(download)) await refuseRedirect(download);
    const addAndroidDownloads = {
      useDownloadManager: true,
      notification: true,
      title: fileName,
      description,
      mime: mimeType,
      path: `${dirs.LegacyDownloadDir}/${fileName}`,
    };
    await BlobUtil.config({ addAndroidDownloads }).fetch('GET', url, headers);
    return;
  }

  const reply = await BlobUtil.config({
    path: `${downloadFolder()}/${fileName}`,
    followRedirect: !carriesSession(download),
  }).fetch('GET', url, headers);
  try {
    const { status } = reply.info();
    if (status !== 200) throw new Error(`The download ended with status ${status}`);
    beforeShowing();
  } catch (error) {
    await BlobUtil.fs.unlink(reply.path());
    throw error;
  }
  await BlobUtil.ios.openDocument(reply.path());
}

/** Of what an iPhone has shown. It is in no backup, and whoever wants to keep a file saves it from its page. */
const downloadFolder = () => `${BlobUtil.fs.dirs.CacheDir}/Downloads`;

/** What Android has saved stays, like any other app's download. */
export async function forgetDownloads(): Promise<void> {
  if (await BlobUtil.fs.exists(downloadFolder())) await BlobUtil.fs.unlink(downloadFolder());
}

async function refuseRedirect({ url, headers }: Download) {
  // Into memory: for a reply that goes to a file the library would wait without end.
  const reply = await BlobUtil.config({ followRedirect: false }).fetch('GET', url, headers);
  const { status } = reply.info();
  if (status !== 200) throw new Error(`The download ended with status ${status}`);
}

const carriesSession = ({ headers }: Upload | Download) => 'X-Auth-Token' in headers;

/** Pickers hand over complete addresses, which must not be encoded again; a bare path becomes one. */
function fileAddress(path: string) {
  return /^[a-z-]+:/i.test(path) ? path : `file:///${encodeURI(path.replace(/^\/+/, ''))}`;
}
