import { getMessaging, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import { Linking } from 'react-native';
import notifee, { AndroidImportance, AuthorizationStatus } from 'react-native-notify-kit';
import { Theme } from '@/theme';
import { notificationPresses } from '../common/notificationEvents';
import { showNotification } from '../common/showNotification';
import type { Unsubscribe } from '../common/signal';
import { isIos } from '../device';
import { canRequestNotificationPermission, requestNotificationPermission } from '../permissions';
import { initialMessage, type PushData } from './push';

export type LocalNotification = {
  /** Replaces an earlier notification of the same id. */
  id?: string;
  title: string;
  body?: string;
  data: Record<string, string>;
};

// plugins/pushes.js makes this channel the default one, and app.config.js puts the sound where Android looks for it.
const CHANNEL = 'brivolo_channel';
const SOUND = 'brivolonotification';

export async function askNotificationPermission(): Promise<void> {
  if (isIos()) await notifee.requestPermission();
  else if (canRequestNotificationPermission()) await requestNotificationPermission();
}

export async function areNotificationsEnabled(): Promise<boolean> {
  return (await notifee.getNotificationSettings()).authorizationStatus >= AuthorizationStatus.AUTHORIZED;
}

export function openNotificationSettings(): Promise<void> {
  return isIos() ? Linking.openSettings() : notifee.openNotificationSettings();
}

/** Android keeps the sound that a channel was first made with. Making it again is harmless. */
export async function createNotificationChannel(): Promise<void> {
  await notifee.createChannel({
    id: CHANNEL,
    name: 'Brivolo For Tutors',
    importance: AndroidImportance.HIGH,
    sound: SOUND,
  });
}

export async function displayNotification(notification: LocalNotification): Promise<void> {
  await createNotificationChannel();
  await showNotification({
    ...notification,
    android: {
      channelId: CHANNEL,
      sound: SOUND,
      smallIcon: 'notification_icon',
      color: Theme.SECONDARY_COLOR,
      pressAction: { id: 'default' },
    },
    // An iPhone plays no MP3 for a notification.
    ios: { sound: 'default' },
  });
}

/** Takes back all that the app shows, a ringing call too. */
export const clearNotifications = (): Promise<void> => notifee.cancelAllNotifications();

/** Both those that the app displayed and those that the phone made of a push by itself. */
export function onNotificationPress(listener: (data: PushData) => void): Unsubscribe {
  const stopLocal = notificationPresses.listen(listener);
  const stopRemote = onNotificationOpenedApp(getMessaging(), ({ data }) => {
    // Taken back: Android starts the screen anew for larger letters, and would be told of the same press again.
    void initialMessage();
    listener(data ?? {});
  });
  return () => {
    stopLocal();
    stopRemote();
  };
}
