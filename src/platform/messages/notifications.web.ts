import { changePhone, phoneSignals, phoneState, record } from '../pretend/phoneState';
import type { LocalNotification } from './notifications';

export const askNotificationPermission = async () => record('asked permission', 'notifications');

export const areNotificationsEnabled = async () => phoneState().notificationsAllowed;

export const openNotificationSettings = async () => record('opened settings', 'notifications');

export async function createNotificationChannel(): Promise<void> {}

export async function displayNotification(notification: LocalNotification): Promise<void> {
  if (!phoneState().notificationsAllowed) return;
  record('notified', notification.title, notification);
  if (notification.title !== phoneState().pressedPush?.title) changePhone({ notification });
}

export const clearNotifications = async () => changePhone({ notification: undefined, call: undefined });

export const onNotificationPress = phoneSignals.notificationPress.listen;
