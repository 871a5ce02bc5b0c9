import * as Messaging from '@react-native-firebase/messaging';
import type { Unsubscribe } from '../common/signal';

export type PushData = Record<string, unknown>;
export type PushMessage = { data?: PushData; notification?: { title?: string; body?: string } };

const service = () => Messaging.getMessaging();

let deletion: Promise<void> | undefined;

export async function getPushToken(): Promise<string> {
  // Otherwise a quick sign-in would register a token that is about to go.
  await deletion?.catch(() => undefined);
  return Messaging.getToken(service());
}

/** The next `getPushToken` yields a new one. */
export function deletePushToken(): Promise<void> {
  deletion = Messaging.deleteToken(service());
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
