import { getPushToken, type PushMessage } from '@/platform/messages/push';
import { phone } from '@/platform/pretend/phone';
import { clock } from '@/services/clock';
// biome-ignore lint/plugin: a door is no endpoint, and has no row
import { sendQuietly } from '@/services/network/ApiUtil';
import { type RequestParams, withQuery } from '@/services/network/query';
import { settings } from '@/services/settings';
import { showSnackBarMessage } from '@/services/snackBar';
import { accountSnapshot } from '@/services/storage/StorageUtils';

export type Deed = keyof typeof DEEDS;

const DEEDS = {
  write: { door: 'chats/write', refusal: 'No student has a chat with you.' },
  book: { door: 'demos/book', refusal: 'No student is left to book a demo.' },
  ring: { door: 'calls/ring', refusal: 'No student can ring you.' },
  answer: { door: 'calls/answer', refusal: 'No call is ringing.' },
  reject: { door: 'calls/reject', refusal: 'No call is ringing.' },
};

const ASK_EVERY = 1000;

let connected: Promise<unknown> | undefined;

/** No push service reaches a browser, so the phone panel collects its messages from the local marketplace. */
export function receivePushes() {
  // What was sent while no panel showed is old news.
  connected = collectPushes();
  return clock.app.every(ASK_EVERY, deliverPushes);
}

export async function actAsStudent(deed: Deed) {
  const memberId = accountSnapshot().user?.userid;
  if (!memberId) return showSnackBarMessage('', 'Sign in first.');
  await connected;
  if (await knock(DEEDS[deed].door, { memberId })) await deliverPushes();
  else showSnackBarMessage('', DEEDS[deed].refusal);
}

/** As bad as a push service can be: each comes twice, and at first the newest before the others. */
async function deliverPushes() {
  const messages = await collectPushes();
  for (const message of [...messages.toReversed(), ...messages]) phone.receive(message);
}

async function collectPushes() {
  if (!accountSnapshot().user) return [];
  const response = await knock('pushes/collect', { pushToken: await getPushToken() });
  return (response?.json() ?? []) as PushMessage[];
}

async function knock(door: string, params: RequestParams) {
  const url = withQuery(`${settings.SERVER_BASE_URL}/dev/${door}`, params);
  const response = await sendQuietly({ url, method: 'POST' }).catch(() => undefined);
  return response?.status === 200 ? response : undefined;
}
