import { getMessaging, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import { Linking } from 'react-native';
import notifee, { AndroidImportance, AuthorizationStatus, EventType } from 'react-native-notify-kit';
import { onNotificationEvent } from '../common/notificationEvents';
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
    sound: 'default',
  });
  await notifee.displayNotification({
    ...notification,
    android: { channelId, smallIcon: 'notification_icon', color: '#0072ff', pressAction: { id: 'default' } },
    ios: { sound: 'default' },
  });
}

/** Both those that the app displayed and those that the phone made of a push by itself. */
export function onNotificationPress(listener: (data: PushData) => void): Unsubscribe {
  const stopLocal = onNotificationEvent(({ type, detail }) => {
    if (type === EventType.PRESS) listener(detail.notification?.data ?? {});
  });
  const stopRemote = onNotificationOpenedApp(getMessaging(), ({ data }) => listener(data ?? {}));
  return () => {
    stopLocal();
    stopRemote();
  };
}
