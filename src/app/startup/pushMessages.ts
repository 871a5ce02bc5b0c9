import { loadCallListener } from '@/live/routes';
import { onCallAnswer } from '@/platform/messages/calls';
import { onForegroundMessage, type PushMessage, setBackgroundMessageHandler } from '@/platform/messages/push';
import { logFailure } from '@/services/log';

/** For the life of the process, which may have no screen. */
export function listenForPushes() {
  const receive = (message: PushMessage) =>
    showNotification(message).catch((error) => logFailure('Handling a push message failed', error));
  try {
    setBackgroundMessageHandler(receive);
    onForegroundMessage(receive);
  } catch (error) {
    // A build without the push service's files must start all the same.
    logFailure('Listening for push messages failed', error);
  }
  onCallAnswer((answer) =>
    loadCallListener()
      .then((calls) => calls.getCallDetails(answer))
      .catch((error) => logFailure('Answering a call failed', error)),
  );
}

/** Every push message comes through here, whether the app is in front, behind or closed. Only calls are shown. */
async function showNotification({ data }: PushMessage) {
  if (data?.customData && !data.title)
    await (await loadCallListener()).handleIncomingMessage(data.customData);
}
