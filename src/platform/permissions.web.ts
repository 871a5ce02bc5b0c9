import type { PermissionAnswer, Rationale } from './permissions';
import { phoneState, record } from './pretend/phoneState';

export async function requestStoragePermission(rationale: Rationale): Promise<boolean> {
  record('asked permission', 'storage', rationale);
  return phoneState().storageAllowed;
}

export async function requestFilesPermission(): Promise<boolean> {
  const { os, androidApiLevel, storageAllowed } = phoneState();
  if (os !== 'android' || androidApiLevel > 30) return true;
  record('asked permission', 'storage');
  return storageAllowed;
}

export const openAppSettings = async () => record('opened settings', 'app');

export function canRequestNotificationPermission(): boolean {
  return phoneState().os === 'android' && phoneState().androidApiLevel >= 33;
}

export async function requestNotificationPermission(): Promise<PermissionAnswer> {
  record('asked permission', 'POST_NOTIFICATIONS');
  return phoneState().notificationsAllowed ? 'granted' : 'never_ask_again';
}
