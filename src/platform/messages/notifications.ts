import { getMessaging, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import { Linking } from 'react-native';
import notifee, { AndroidImportance, AuthorizationStatus } from 'react-native-notify-kit';
import { notificationPresses } from '../common/notificationEvents';
import type { Unsubscribe } from '../common/signal';
import { isIos } from '../device';
import type { PushData } from './push';

export type LocalNotification = {
  /** Replaces an earlier notification of the same id. */
  id?: string;
  title: string;
  body?: string;
  data: Record<string, string>;
};

/** app.config.js puts the file where each phone looks for it. */
const SOUND = 'brivolonotification';

export async function askNotificationPermission(): Promise<boolean> {
  return (await notifee.requestPermission()).authorizationStatus >= AuthorizationStatus.AUTHORIZED;
}

export async function areNotificationsEnabled(): Promise<boolean> {
  return (await notifee.getNotificationSettings()).authorizationStatus >= AuthorizationStatus.AUTHORIZED;
}

export function openNotificationSettings(): Promise<void> {
  return isIos() ? Linking.openSettings() : notifee.openNotificationSettings();
}

export async function displayNotification(notification: LocalNotification): Promise<void> {
  const channelId = await notifee.createChannel({
    id: 'brivolo_channel',
    name: 'Brivolo For Tutors',
    importance: AndroidImportance.HIGH,
    sound: SOUND,
  });
  await notifee.displayNotification({
    ...notification,
    android: { channelId, smallIcon: 'notification_icon', color: '#0072ff', pressAction: { id: 'default' } },
    ios: { sound: 'default' },
  });
}

/** The number on the app's icon. Only an iPhone takes one. */
export async function setBadgeCount(count: number): Promise<void> {
  if (isIos()) await notifee.setBadgeCount(count);
}

/** Both those that the app displayed and those that the phone made of a push by itself. */
export function onNotificationPress(listener: (data: PushData) => void): Unsubscribe {
  const stopLocal = notificationPresses.listen(listener);
  const stopRemote = onNotificationOpenedApp(getMessaging(), ({ data }) => listener(data ?? {}));
  return () => {
    stopLocal();
    stopRemote();
  };
}
