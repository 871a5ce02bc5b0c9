import { getPushToken, onPushTokenRefresh } from '@/platform/messages/push';
import { AnalyticsLogger } from '../AnalyticsLogger';
import { type CancelTimer, clock, pauseAfter } from '../clock';
import { inBackground, logFailure } from '../log';
import { sessionNumber } from '../session/sessionNumber';
import { StorageUtils } from '../storage/StorageUtils';
import { server } from './api';
import { DeviceRegister } from './DeviceRegister';

let isWatchingToken = false;
let cancelNextTry: CancelTimer | undefined;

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

  sendFcmEventOnLogin: () =>
    keepRegistered(async () => {
      watchToken();
      return getPushToken();
    }),

  onChangeToken: (token: string | null | undefined) => keepRegistered(async () => token),

  saveTokenInLocalStorage: (token: string) => StorageUtils.setFcmToken(token),
};

/** Tries for as long as the session lasts: until the server knows the token, no message reaches this phone. */
async function keepRegistered(tokenNow: () => Promise<string | null | undefined>, failures = 0) {
  const session = sessionNumber();
  try {
    const token = await tokenNow();
    if (token && session === sessionNumber()) await registerToken(token);
  } catch (error) {
    logFailure('Registering the push token failed', error);
    if (session !== sessionNumber()) return;
    cancelNextTry?.();
    // By then the token may be another one.
    cancelNextTry = clock.session.after(pauseAfter(failures + 1), () =>
      inBackground(keepRegistered(getPushToken, failures + 1)),
    );
  }
}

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
  if (!deviceId) throw new Error('The server does not know the phone itself');
}
