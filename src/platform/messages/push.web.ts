import type { Unsubscribe } from '../common/signal';
import {
  changeSettings,
  phoneMemory,
  phoneSignals,
  phoneState,
  record,
  rememberedId,
} from '../pretend/phoneState';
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

export async function initialMessage(): Promise<PushMessage | null> {
  const data = phoneState().launchPush;
  if (data) changeSettings({ launchPush: null });
  return data && { data };
}
