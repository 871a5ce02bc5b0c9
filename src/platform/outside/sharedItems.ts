import { applicationId } from 'expo-application';
import * as Sharing from 'expo-sharing';
import type { Unsubscribe } from '../common/signal';
import { isIos } from '../device';
import { showAlert } from '../dialogs';
import { intoCache } from '../files/copies';
import { withoutHeic } from '../files/photos';
import { UNKNOWN_TYPE, withoutTooLarge } from '../files/pickTypes';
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
    const payloads: Payload[] = waiting.some(mayBeFile)
      ? await Sharing.getResolvedSharedPayloadsAsync()
      : waiting;
    return await itemsOf(withoutTooLarge(payloads.filter(isFromOutside), nameAndSize));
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

/** Android calls a CSV or an HTML file a text, and gives its address as the words. */
const mayBeFile = ({ shareType, value }: Payload) =>
  !['text', 'url'].includes(shareType) || /^(content|file):/.test(value);

const isFile = ({ contentUri }: Payload) => contentUri?.startsWith('file:');

/** On Android another app may name any file, also one that only this app can read. */
function isFromOutside(payload: Payload) {
  if (isIos() || !isFile(payload)) return true;
  const [, provider] = /^content:\/\/([^/\\?#]+)/.exec(payload.value) ?? [];
  return provider !== undefined && !decodeURIComponent(provider).includes(`${applicationId}.`);
}

const nameAndSize = (payload: Payload) => ({
  name: payload.originalName ?? 'the shared file',
  size: (isFile(payload) && payload.contentSize) || 0,
});

/** Leaves out the files that the library could not copy, which it does not say, and tells the provider which. */
async function itemsOf(payloads: Payload[]): Promise<SharedItem[]> {
  const received: SharedItem[] = [];
  const lost: string[] = [];
  for (const payload of payloads) {
    await toSharedItem(payload).then(
      (item) => received.push(item),
      () => lost.push(nameAndSize(payload).name),
    );
  }
  if (lost.length > 0) {
    showAlert('Could not be opened', `Your phone may have no room left. Left out: ${lost.join(', ')}`);
  }
  return received;
}

async function toSharedItem(payload: Payload): Promise<SharedItem> {
  if (!isFile(payload)) {
    return payload.shareType === 'url' ? { weblink: payload.value } : { text: payload.value };
  }
  // Clearing the payloads deletes the library's copies, so each file moves out of its folder first.
  const source = decodeURIComponent(String(payload.contentUri).replace(/^file:\/+/, '/'));
  const name = source.slice(source.lastIndexOf('/') + 1);
  const file = await withoutHeic({
    uri: await intoCache('mv', source, name),
    name: payload.originalName ?? name,
    type: payload.contentMimeType ?? payload.mimeType ?? UNKNOWN_TYPE,
    size: 0,
  });
  return { filePath: file.uri, contentUri: file.uri, fileName: file.name, mimeType: file.type };
}
