import { getPushToken, onPushTokenRefresh } from '@/platform/messages/push';
import { AnalyticsLogger } from '../AnalyticsLogger';
import { inBackground, logFailure } from '../log';
import { sessionNumber } from '../session/sessionNumber';
import { StorageUtils } from '../storage/StorageUtils';
import { server } from './api';
import { DeviceRegister } from './DeviceRegister';

let isWatchingToken = false;

/** Keeps the server's record of where to push the provider's messages. Failures are logged, never thrown. */
export const PushTokenUtil = {
  async initFcmEvent() {
    try {
      watchToken();
      if (!(await isAdministrator())) await PushTokenUtil.sendFcmEventOnLogin();
    } catch (error) {
      logFailure('Starting the push token service failed', error);
    }
  },

  async sendFcmEventOnLogin() {
    const session = sessionNumber();
    try {
      watchToken();
      const token = await getPushToken();
      if (session === sessionNumber()) await PushTokenUtil.onChangeToken(token);
    } catch (error) {
      logFailure('Asking for the push token failed', error);
    }
  },

  async onChangeToken(token: string | null | undefined) {
    if (!token) return;
    try {
      await registerToken(token);
    } catch (error) {
      logFailure('Registering the push token failed', error);
    }
  },

  saveTokenInLocalStorage: (token: string) => StorageUtils.setFcmToken(token),
};

function watchToken() {
  if (!isWatchingToken) onPushTokenRefresh((token) => inBackground(onTokenRefresh(token)));
  isWatchingToken = true;
}

async function onTokenRefresh(token: string) {
  AnalyticsLogger.logEvent('FCM_token_refreshed');
  if (!(await isAdministrator())) await PushTokenUtil.onChangeToken(token);
}

/** An administrator who acts as a provider must not get that provider's messages on their own phone. */
async function isAdministrator() {
  return Boolean(await StorageUtils.getAdminUserId());
}

async function registerToken(token: string) {
  const session = sessionNumber();
  const email = (await StorageUtils.fetchUserDetail())?.email;
  if (!email || session !== sessionNumber()) return;

  await PushTokenUtil.saveTokenInLocalStorage(token);
  await DeviceRegister.registerIfForgotten();
  const deviceId = await StorageUtils.getDeviceId();
  if (session !== sessionNumber()) return;

  await server.post('REFRESH_FCM_TOKEN', { email, regId: token, deviceId, appType: 'NEW_PROVIDER' });
}
