import { loadCallListener } from '@/live/routes';
import { onCallAnswer } from '@/platform/messages/calls';
import { clearNotifications, onNotificationPress } from '@/platform/messages/notifications';
import {
  initialMessage,
  onForegroundMessage,
  type PushData,
  type PushMessage,
  setBackgroundMessageHandler,
} from '@/platform/messages/push';
import { inBackground, logFailure } from '@/services/log';
import { actFromOutside } from '@/services/navigation/openFromOutside';
import { tellNews } from '@/services/news';
import { onSessionChange, sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** For the life of the process, which may have no screen. */
export function listenForPushes() {
  const receive = (message: PushMessage) =>
    showNotification(message).catch((error) => logFailure('Handling a push message failed', error));
  try {
    setBackgroundMessageHandler(receive);
    onForegroundMessage(receive);
    onNotificationPress(followPress);
  } catch (error) {
    // A build without the push service's files must start all the same.
    logFailure('Listening for push messages failed', error);
  }
  onSessionChange(() => inBackground(clearNotifications(), 'Clearing the notifications'));
  onCallAnswer((answer) =>
    loadCallListener()
      .then((calls) => calls.getCallDetails(answer))
      .catch((error) => logFailure('Answering a call failed', error)),
  );
}

/** A notification that the phone made by itself, and that started the app, is told only on request. */
export async function followLaunchNotification() {
  const message = await initialMessage();
  if (message) followPress(message.data ?? {});
}

/** Every push message comes through here, whether the app is in front, behind or closed. */
async function showNotification({ data = {} }: PushMessage) {
  // A sign-out without a network leaves the server pushing to this phone.
  if (!(await StorageUtils.getAccessToken())) return;
  if (data.customData && !data.title) await (await loadCallListener()).handleIncomingMessage(data.customData);
  else await (await import('../notifications/displayPush')).displayPush(data);
  if (data.title) tellNews();
}

function followPress(data: PushData) {
  actFromOutside(() => {
    const session = sessionNumber();
    inBackground(
      import('../notifications/openNotification').then((m) => m.openNotification(data, session)),
      'Opening a notification',
    );
  });
}
