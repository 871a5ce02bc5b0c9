import notifee, { AndroidCategory, AndroidImportance, EventType } from 'react-native-notify-kit';
import { onNotificationEvent } from '../common/notificationEvents';
import type { Unsubscribe } from '../common/signal';

export type IncomingCall = { caller: string };
export type CallAnswer = 'ACCEPTED' | 'DECLINED';

/** Names the notification, its Android channel and its iPhone category. */
const CALL = 'incoming-call';

/** A call is a full-screen notification with two answers. It rings for a minute at most. */
export async function ring({ caller }: IncomingCall): Promise<void> {
  const actions = [
    { id: 'ACCEPTED', title: 'Accept', foreground: true },
    { id: 'DECLINED', title: 'Decline' },
  ];
  await notifee.setNotificationCategories([{ id: CALL, actions }]);
  await notifee.createChannel({
    id: CALL,
    name: 'Incoming calls',
    importance: AndroidImportance.HIGH,
    sound: 'default',
  });
  await notifee.displayNotification({
    id: CALL,
    title: caller,
    body: 'Incoming call',
    ios: { categoryId: CALL, sound: 'default', interruptionLevel: 'timeSensitive' },
    android: {
      channelId: CALL,
      category: AndroidCategory.CALL,
      smallIcon: 'notification_icon',
      ongoing: true,
      autoCancel: false,
      loopSound: true,
      timeoutAfter: 60_000,
      fullScreenAction: { id: 'default' },
      pressAction: { id: 'default' },
      actions: actions.map(({ id, title, foreground }) => ({
        title,
        pressAction: foreground ? { id, launchActivity: 'default' } : { id },
      })),
    },
  });
}

export const stopRinging = (): Promise<void> => notifee.cancelNotification(CALL);

export function onCallAnswer(listener: (answer: CallAnswer) => void): Unsubscribe {
  return onNotificationEvent(({ type, detail }) => {
    if (type !== EventType.ACTION_PRESS || detail.notification?.id !== CALL) return;
    listener(detail.pressAction?.id === 'ACCEPTED' ? 'ACCEPTED' : 'DECLINED');
  });
}

/** What the phone started the app for: "1" for an accepted call, the id of a live class, or "". */
export async function getIsAutoLaunch(): Promise<string> {
  // A class opens in the meeting app, and so never waits for this one to start.
  const launch = await notifee.getInitialNotification();
  return launch?.notification.id === CALL && launch.pressAction.id === 'ACCEPTED' ? '1' : '';
}
