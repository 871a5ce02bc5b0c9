import BlobUtil from 'react-native-blob-util';
import { sendMultipart, type Upload, type UploadReply } from '../common/multipart';
import { safeFileName } from '../common/safeFileName';
import { isAndroid } from '../device';

export type { Upload, UploadPart, UploadReply } from '../common/multipart';

export type Download = {
  url: string;
  headers: Record<string, string>;
  /** Only its last path segment counts, and of that only letters, digits, "-", "_" and ".". */
  fileName: string;
  mimeType: string;
  /** Shown in the notification of Android's download manager. */
  description: string;
};

/** The phone streams each file from its address. Resolves with whatever the server answers, else rejects. */
export async function upload(request: Upload): Promise<UploadReply> {
  const form = new FormData();
  for (const { name, data, filename, type = 'application/octet-stream' } of request.parts) {
    // A phone's FormData takes a file as this record, which the browser's types do not know.
    form.append(
      name,
      filename ? ({ uri: fileAddress(data), name: filename, type } as unknown as Blob) : data,
    );
  }
  return sendMultipart(request, form);
}

/** Android saves to the download folder; an iPhone keeps the file and shows it. Rejects unless it arrived. */
export async function downloadFile(download: Download): Promise<void> {
  const { url, headers, mimeType, description } = download;
  const fileName = safeFileName(download.fileName);
  const { dirs } = BlobUtil.fs;
  if (isAndroid()) {
    // The download manager fails by itself on a bad status. It cannot be kept from following a redirect.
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
    path: `${dirs.DocumentDir}/Downloads/${fileName}`,
    followRedirect: !('X-Auth-Token' in headers),
  }).fetch('GET', url, headers);
  const { status } = reply.info();
  if (status !== 200) {
    await BlobUtil.fs.unlink(reply.path());
    throw new Error(`The download ended with status ${status}`);
  }
  await BlobUtil.ios.openDocument(reply.path());
}

/** Pickers hand over complete addresses, which must not be encoded again; a bare path becomes one. */
function fileAddress(path: string) {
  return /^[a-z-]+:/i.test(path) ? path : `file:///${encodeURI(path.replace(/^\/+/, ''))}`;
}
