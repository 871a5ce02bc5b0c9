import type { Unsubscribe } from '../common/signal';
import { phoneMemory, phoneSignals, record, rememberedId } from '../pretend/phoneState';
import type { PushMessage } from './push';

let removeBackgroundHandler: Unsubscribe | undefined;

export const getPushToken = async () => rememberedId('pushToken');

export async function deletePushToken() {
  phoneMemory.remove('pushToken');
  record('deleted push token');
}

export const onPushTokenRefresh = phoneSignals.pushToken.listen;
export const onForegroundMessage = phoneSignals.foregroundPush.listen;

export function setBackgroundMessageHandler(handler: (message: PushMessage) => Promise<void>) {
  removeBackgroundHandler?.();
  removeBackgroundHandler = phoneSignals.backgroundPush.listen(handler);
}

// No push reaches a closed tab, so none can have started the app.
export const initialMessage = async (): Promise<PushMessage | null> => null;
