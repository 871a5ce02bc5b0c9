import type { AcceptedLogin } from '../account/types';
import { StorageUtils } from '../storage/StorageUtils';
import { resetStore } from '../store/store';
import { raiseSessionNumber } from './sessionNumber';

/** Starts the session of a sign-in, a sign-up or a member switch. Nothing of the one before goes on. */
export async function beginSession(reply: AcceptedLogin) {
  raiseSessionNumber();
  resetStore();
  await StorageUtils.saveUserDetail(reply);
}
