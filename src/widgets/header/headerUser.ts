import { patchUser, storeProviderFlags } from '@/services/account/storedAccount';
import type { UserDetail, UserDetailsReply } from '@/services/account/types';
import { inBackground } from '@/services/log';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';

/** Keeps what a fresh reply says of the provider. */
export function keepUser(reply: UserDetailsReply, isAfterChange: boolean) {
  inBackground(storeProviderFlags(reply), 'Storing the provider flags');
  if (!reply.user) return;
  const { firstName, memberPhotoURL, profileStatus } = reply.user;
  const { needRenewForCertification } = reply;
  const isRetailPlan = reply.paymentPlanType === 'RETAIL';
  const fields = { firstName, memberPhotoURL, profileStatus, isRetailPlan, needRenewForCertification };
  // A new user record makes the profile photo load again, which one more header is no reason for.
  if (isAfterChange || !isPublished(fields)) inBackground(patchUser(fields), 'Storing the user');
}

function isPublished(fields: Partial<UserDetail>) {
  const user = new Map(Object.entries(store.getState().filter.user));
  return Object.entries(fields).every(
    ([name, value]) => value === undefined || JSON.stringify(user.get(name)) === JSON.stringify(value),
  );
}

export async function publishStoredUser() {
  const session = sessionNumber();
  const user = await StorageUtils.fetchUserDetail();
  if (user && session === sessionNumber() && !isPublished(user))
    store.dispatch(StoreActions.updateUserData(user));
}
