import * as Sharing from 'expo-sharing';
import type { Unsubscribe } from './common/signal';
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

/** Hands over what waits, once. */
export async function takeSharedItems(): Promise<SharedItem[]> {
  const payloads = Sharing.getSharedPayloads();
  if (payloads.length === 0) return [];
  try {
    // Resolving asks the network about every link, so it is done only where a file needs its name.
    const hasFiles = payloads.some(({ shareType }) => shareType !== 'text' && shareType !== 'url');
    return (hasFiles ? await Sharing.getResolvedSharedPayloadsAsync() : payloads).map(toSharedItem);
  } finally {
    Sharing.clearSharedPayloads();
  }
}

/** Both phones announce a share by opening the app with a link of the library's own. */
export function onItemsShared(listener: () => void): Unsubscribe {
  return onLink((url) => {
    if (url.includes('://expo-sharing')) listener();
  });
}

function toSharedItem(payload: Sharing.SharePayload & Partial<Sharing.BaseResolvedSharePayload>): SharedItem {
  if (payload.shareType === 'text') return { text: payload.value };
  if (payload.shareType === 'url') return { weblink: payload.value };
  const uri = payload.contentUri ?? payload.value;
  return {
    filePath: uri,
    contentUri: uri,
    fileName: payload.originalName ?? uri.split('/').at(-1),
    mimeType: payload.contentMimeType ?? payload.mimeType,
  };
}
