import * as Sharing from 'expo-sharing';
import BlobUtil from 'react-native-blob-util';
import type { Unsubscribe } from '../common/signal';
import { onLink } from './links';

/** A file, a text or a link that another app shared with this one. */
export type SharedItem = {
  filePath?: string;
  contentUri?: string;
  fileName?: string;
  mimeType?: string;
  subject?: string;
  text?: string;
  weblink?: string;
};

type Payload = Sharing.SharePayload & Partial<Sharing.BaseResolvedSharePayload>;

let isTaking = false;

/** Hands over what waits, once: one share is announced more than once. */
export async function takeSharedItems(): Promise<SharedItem[]> {
  const waiting = isTaking ? [] : Sharing.getSharedPayloads();
  if (waiting.length === 0) return [];
  isTaking = true;
  try {
    // Resolving asks the network about every link, so it is done only where a file needs its name.
    const hasFiles = waiting.some(({ shareType }) => shareType !== 'text' && shareType !== 'url');
    const payloads: Payload[] = hasFiles ? await Sharing.getResolvedSharedPayloadsAsync() : waiting;
    return await Promise.all(payloads.map(toSharedItem));
  } finally {
    isTaking = false;
    Sharing.clearSharedPayloads();
  }
}

/** Both phones announce a share by opening the app with a link of the library's own. */
export function onItemsShared(listener: () => void): Unsubscribe {
  return onLink((url) => {
    if (url.includes('://expo-sharing')) listener();
  });
}

async function toSharedItem(payload: Payload, position: number): Promise<SharedItem> {
  if (payload.shareType === 'text') return { text: payload.value };
  if (payload.shareType === 'url') return { weblink: payload.value };

  // Clearing the payloads deletes the library's copies, so each file moves into our own cache first.
  const source = decodeURIComponent((payload.contentUri ?? payload.value).replace(/^file:\/+/, '/'));
  const storedName = source.slice(source.lastIndexOf('/') + 1);
  const folder = `${BlobUtil.fs.dirs.CacheDir}/shared-${Date.now()}-${position}`;
  await BlobUtil.fs.mkdir(folder);
  await BlobUtil.fs.mv(source, `${folder}/${storedName}`);

  const uri = `file://${encodeURI(folder)}/${encodeURIComponent(storedName)}`;
  return {
    filePath: uri,
    contentUri: uri,
    fileName: payload.originalName ?? storedName,
    mimeType: payload.contentMimeType ?? payload.mimeType,
  };
}
