import type { AcceptedLogin, LoginReply } from '../account/types';
import { RequestError } from '../network/RequestError';
import { StorageUtils } from '../storage/StorageUtils';
import { resetStore } from '../store/store';
import { raiseSessionNumber } from './sessionNumber';

/** Starts the session of a sign-in, a sign-up or a member switch. Nothing of the one before goes on. */
export async function beginSession(reply: AcceptedLogin) {
  raiseSessionNumber();
  resetStore();
  await StorageUtils.saveUserDetail(reply);
}

/** Throws at a reply that holds none. */
export function requireSession(reply: LoginReply): asserts reply is AcceptedLogin {
  if (!reply.accessToken || !reply.user?.userid) {
    throw new RequestError('unusable', 'The reply holds no session');
  }
}
