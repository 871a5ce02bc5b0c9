import { Linking, PermissionsAndroid, Platform } from 'react-native';
import { askInTurn } from './common/permissionTurns';

export type Rationale = { title: string; message: string };

/** Only Android up to API level 30 guards its shared folders with a permission. */
export async function requestStoragePermission(rationale: Rationale): Promise<boolean> {
  if (Platform.OS !== 'android' || Platform.Version > 30) return true;
  const answer = await askInTurn(() =>
    PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE, {
      ...rationale,
      buttonPositive: 'OK',
    }),
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Asked before a picker opens, on the same phones. A request that fails counts as refused. */
export async function requestFilesPermission(): Promise<boolean> {
  if (Platform.OS !== 'android' || Platform.Version > 30) return true;
  const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  return askInTurn(() =>
    PermissionsAndroid.requestMultiple([READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE]),
  ).then(
    (answers) => Object.values(answers).every((answer) => answer === PermissionsAndroid.RESULTS.GRANTED),
    () => false,
  );
}

/** The app's page in the phone's settings, where a refused permission is given after all. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** From API level 33 on, Android asks before an app may notify. Below it there are only the settings. */
export function canRequestNotificationPermission(): boolean {
  return Platform.OS === 'android' && Platform.Version >= 33;
}

export function requestNotificationPermission(): Promise<PermissionAnswer> {
  return askInTurn(() => PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS));
}
