import { server } from '../device/api';
import { inBackground, logFailure } from '../log';
import { ApiEndpoints } from '../network/ApiEndpoints';
import { sendQuietly } from '../network/ApiUtil';
import { getRequestObject } from '../network/requestObject';
import { StorageUtils } from '../storage/StorageUtils';
import { endSession } from './endSession';
import { sessionNumber } from './sessionNumber';

type SignOutOptions = {
  /** Sends `LOGOUT_USER`, so that the server stops pushing to this phone. */
  tellServer?: boolean;
  /** Stays signed in, and rejects, unless the server has taken `LOGOUT_USER`. */
  waitForReply?: boolean;
};

let underWay: { session: number; done: Promise<void> } | undefined;

/** Every way out. Called again while it runs, it joins the first call. */
export function signOut(options: SignOutOptions = {}): Promise<void> {
  const session = sessionNumber();
  if (underWay?.session !== session) {
    const done = leave(session, options).finally(() => {
      if (underWay?.done === done) underWay = undefined;
    });
    underWay = { session, done };
  }
  return underWay.done;
}

async function leave(session: number, { tellServer, waitForReply }: SignOutOptions) {
  if (tellServer) {
    await sendLogout(waitForReply).catch((error) => {
      if (waitForReply) throw error;
      // A store that cannot be read is one more reason to empty it.
      logFailure('Preparing the sign-out request failed', error);
    });
  }
  if (session !== sessionNumber()) return;
  await endSession();
}

async function sendLogout(waitForReply: boolean | undefined) {
  if (!(await StorageUtils.getAccessToken())) return;
  const device = {
    deviceId: await StorageUtils.getDeviceId(),
    prevRegId: await StorageUtils.getFcmToken(),
    memberId: (await StorageUtils.fetchUserDetail())?.userid,
  };
  if (waitForReply) await server.get('LOGOUT_USER', device);
  else {
    // Built now, while the token is still there; how it is answered no longer matters.
    const request = await getRequestObject(ApiEndpoints.LOGOUT_USER, 'GET', device);
    inBackground(sendQuietly(request), 'Telling the server of the sign-out');
  }
}
