import * as Messaging from '@react-native-firebase/messaging';
import type { Unsubscribe } from '../common/signal';
import { keyValue } from '../storage/keyValue';

export type PushData = Record<string, unknown>;
export type PushMessage = {
  /** The same when the message is delivered again. */
  messageId?: string;
  sentTime?: number | string;
  data?: PushData;
  /** Behind another app, the phone itself shows this part. */
  notification?: { title?: string; body?: string };
};

const service = () => Messaging.getMessaging();

/** Set until the token is deleted, which takes a network. It outlives a sign-out. */
const OUTDATED = 'PUSH_TOKEN_IS_OUTDATED';

let deletion: Promise<void> | undefined;

export async function getPushToken(): Promise<string> {
  // Otherwise a quick sign-in would register a token that is about to go.
  await deletion?.catch(() => undefined);
  // Otherwise the messages of an account that left without a network would go on coming, now to the next one.
  if (await keyValue.get(OUTDATED)) await deletePushToken().catch(() => undefined);
  return Messaging.getToken(service());
}

/** The next `getPushToken` yields a new one. */
export function deletePushToken(): Promise<void> {
  deletion = keyValue
    .set(OUTDATED, 'true')
    .then(() => Messaging.deleteToken(service()))
    .then(() => keyValue.remove(OUTDATED));
  return deletion;
}

export function onPushTokenRefresh(listener: (token: string) => void): Unsubscribe {
  return Messaging.onTokenRefresh(service(), listener);
}

export function onForegroundMessage(listener: (message: PushMessage) => void): Unsubscribe {
  return Messaging.onMessage(service(), listener);
}

/** There is one handler. It must be set while the app's code loads: no screen exists in the background. */
export function setBackgroundMessageHandler(handler: (message: PushMessage) => Promise<void>) {
  Messaging.setBackgroundMessageHandler(service(), handler);
}

/** The message whose notification started the app. */
export const initialMessage = (): Promise<PushMessage | null> => Messaging.getInitialNotification(service());
