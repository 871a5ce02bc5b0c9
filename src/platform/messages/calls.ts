import { Image } from 'react-native';
import notifee, { AndroidCategory, AndroidImportance } from 'react-native-notify-kit';
import { CALL } from '../common/notificationEvents';
import { showNotification } from '../common/showNotification';
import { isAndroid } from '../device';

export type IncomingCall = {
  /** Comes back with the answer. */
  callId?: string;
  caller: string;
  /** One line under the name, such as the category. */
  about?: string;
  photoUrl?: string;
};
/** "OPENED" is a press on the call itself. */
export type CallAnswer = { answer: 'ACCEPTED' | 'DECLINED' | 'OPENED'; callId?: string };

/** A call is a full-screen notification with two answers. It rings for a minute at most, or until the next one. */
export async function ring({ callId, caller, about, photoUrl }: IncomingCall): Promise<void> {
  const actions = [
    { id: 'ACCEPTED', title: 'Accept' },
    { id: 'DECLINED', title: 'Decline' },
  ];
  // An iPhone may stop an app behind another one before it has told the student of a "Decline". So both open it there.
  const opening = actions.map((action) => ({ ...action, foreground: true }));
  await notifee.setNotificationCategories([{ id: CALL, actions: opening }]);
  await notifee.createChannel({
    id: CALL,
    name: 'Incoming calls',
    importance: AndroidImportance.HIGH,
    sound: 'default',
  });
  const hasPhoto = isAndroid() && photoUrl && (await arrivesSoon(photoUrl));
  await showNotification({
    id: CALL,
    title: caller,
    data: callId ? { callId } : {},
    body: about || 'Incoming call',
    ios: { categoryId: CALL, sound: 'default', interruptionLevel: 'timeSensitive' },
    android: {
      channelId: CALL,
      category: AndroidCategory.CALL,
      smallIcon: 'notification_icon',
      ...(hasPhoto && { largeIcon: photoUrl, circularLargeIcon: true }),
      ongoing: true,
      autoCancel: false,
      loopSound: true,
      timeoutAfter: 60_000,
      fullScreenAction: { id: 'default' },
      pressAction: { id: 'default' },
      actions: actions.map(({ id, title }) => ({
        title,
        pressAction: id === 'ACCEPTED' ? { id, launchActivity: 'default' } : { id },
      })),
    },
  });
}

/** The library rings only after the photo has come, or ten seconds later. No student waits that long for a face. */
function arrivesSoon(photoUrl: string) {
  const tooLate = new Promise<boolean>((giveUp) => setTimeout(giveUp, 1000, false));
  return Promise.race([Image.prefetch(photoUrl).catch(() => false), tooLate]);
}

export const stopRinging = (): Promise<void> => notifee.cancelNotification(CALL);

export { onCallAnswer } from '../common/notificationEvents';

/** What the phone started the app for: "1" if this call was accepted, the id of a live class, or "". */
export async function getIsAutoLaunch(callId: string): Promise<string> {
  // A class opens in the meeting app, and so never waits for this one to start.
  const launch = await notifee.getInitialNotification();
  // The library may still name the last call that was answered.
  const isThisCall = launch?.notification.id === CALL && launch.notification.data?.callId === callId;
  return isThisCall && launch.pressAction?.id === 'ACCEPTED' ? '1' : '';
}
