import { loadCallListener } from '@/live/routes';
import { setBadgeCount } from '@/platform/appChrome';
import { isAppActive, onAppStateChange } from '@/platform/lifecycle';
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
  const receive = (message: PushMessage, isBehind = false) =>
    showNotification(message, isBehind).catch((error) => logFailure('Handling a push message failed', error));
  try {
    setBackgroundMessageHandler((message) => receive(message, true));
    onForegroundMessage((message) => receive(message));
    onNotificationPress(followPress);
  } catch (error) {
    // A build without the push service's files must start all the same.
    logFailure('Listening for push messages failed', error);
  }
  onSessionChange(() => {
    inBackground(clearNotifications(), 'Clearing the notifications');
    setBadgeCount(0);
  });
  onCallAnswer((answer) =>
    loadCallListener()
      .then((calls) => calls.getCallDetails(answer))
      .catch((error) => logFailure('Answering a call failed', error)),
  );
  const askAboutCall = () => inBackground(askWhileRinging(), 'Asking about a call');
  onAppStateChange((state) => state === 'active' && askAboutCall());
  if (isAppActive()) askAboutCall();
}

/** A locked phone opens the app for a call without a word. So does the app's icon while a call rings. */
async function askWhileRinging() {
  if (await StorageUtils.getCallSessionDetails()) await (await loadCallListener()).askWhileRinging();
}

/** A notification that the phone made by itself, and that started the app, is told only on request. */
export async function followLaunchNotification() {
  const message = await initialMessage();
  if (message) followPress(message.data ?? {});
}

/** Every push message comes through here, whether the app is in front, behind or closed. */
async function showNotification(message: PushMessage, isBehind: boolean) {
  const { data = {}, notification, messageId, sentTime } = message;
  // A sign-out without a network leaves the server pushing to this phone.
  if (!(await StorageUtils.getAccessToken())) return;
  if (data.customData && !data.title) {
    const calls = await loadCallListener();
    if (await calls.handleIncomingMessage(data.customData, sentTime)) return;
  }
  const title = data.title || notification?.title;
  const isShownByPhone = isBehind && notification?.title;
  if (!isShownByPhone) {
    const { displayPush } = await import('../notifications/displayPush');
    await displayPush({ body: notification?.body, ...data, title }, messageId);
  }
  if (title) tellNews();
}

function followPress(data: PushData) {
  // The phone may have shown it without a word to the app.
  tellNews();
  actFromOutside(() => {
    const session = sessionNumber();
    inBackground(
      import('../notifications/openNotification').then((m) => m.openNotification(data, session)),
      'Opening a notification',
    );
  });
}
