import { hideSplash, setBadgeCount, setStatusBarDark } from '@/platform/appChrome';
import { onAppStateChange } from '@/platform/lifecycle';
import { askNotificationPermission, createNotificationChannel } from '@/platform/messages/notifications';
import { HelpdeskChat } from '@/platform/outside/helpdesk';
import { clearCookies } from '@/platform/storage/cookies';
import { isDatabaseBuiltIn } from '@/platform/storage/database';
import { deleteOldCopies } from '@/platform/storage/transfer';
import { DeviceRegister } from '@/services/device/DeviceRegister';
import { inBackground, logFailure } from '@/services/log';
import { settings } from '@/services/settings';
import { errandUnderWay } from '@/services/storage/errands';
import { LocalDatabase } from '@/services/storage/LocalDatabase';
import { followLaunchLink } from './incomingLinks';
import { followLaunchNotification } from './pushMessages';
import { updateAppSessionCount } from './SessionCounterUtil';

/** Everything that a launch sets up beside the first screen. Hands back what undoes it. */
export function startUp() {
  inBackground(clearCookies(), 'Clearing cookies');
  hideSplash();
  setBadgeCount(0);
  HelpdeskChat.init({
    key: settings.ZD_CHAT_KEY,
    appId: settings.ZD_APP_ID,
    url: settings.ZD_URL,
    clientId: settings.ZD_CLIENT_ID,
  });
  setStatusBarDark();
  inBackground(updateAppSessionCount().finally(initListener), 'Counting the launch');
  inBackground(createNotificationChannel(), 'Creating the notification channel');
  inBackground(followLaunchNotification(), 'Reading the launch notification');
  followLaunchLink();
  // Whoever opens the app has seen what was new.
  return onAppStateChange((state) => state === 'active' && setBadgeCount(0));
}

/** Deletes the files that earlier runs have picked, sent and opened, but for a photo that is still to be taken up. */
export function tidyUp() {
  const isPicking = async () => (await errandUnderWay('pick')) !== undefined;
  inBackground(deleteOldCopies(isPicking), 'Deleting old files');
}

/** One after the other, so that none competes with the first screen. A failure stops nothing that follows. */
async function initListener() {
  await DeviceRegister.initDeviceRegister();
  await askNotificationPermission().catch((error) => logFailure('Asking to notify failed', error));
  if (isDatabaseBuiltIn) await LocalDatabase.initDB();
}
