import { useSyncExternalStore } from 'react';
import { sessionNumber } from '../session/sessionNumber';
import { accountSnapshot, StorageUtils } from '../storage/StorageUtils';
import { onStoredValueChange } from '../storage/storedValue';
import { StoreActions, store } from '../store/store';
import type { UserDetail, UserDetailsReply } from './types';

/**
 * Who is signed in, without waiting for storage: the loading screen has read it before any other
 * screen is drawn, and it follows every later write.
 */
export function useAccount() {
  return useSyncExternalStore(onStoredValueChange, accountSnapshot);
}

/** The most that is earned for a referred student, in rupees, wherever it is named. */
export const useReferralReward = () => useAccount().referralMaxAmount || '1000';

/** The way to change the stored user: only the named fields, so nobody undoes another screen's change. */
export async function patchUser(fields: Partial<UserDetail>) {
  const session = sessionNumber();
  const user = await StorageUtils.mergeUserDetail(fields);
  if (user && session === sessionNumber()) store.dispatch(StoreActions.updateUserData(user));
  return user;
}

/** Stores those of the provider's flags that a reply gives. */
export async function storeProviderFlags(
  flags: Pick<UserDetailsReply, 'isTransactionTutor' | 'showGetStarted' | 'tutorType'>,
) {
  await Promise.all([
    StorageUtils.setTransactionTutor(flags.isTransactionTutor),
    StorageUtils.setShowCalendarGetStarted(flags.showGetStarted),
    StorageUtils.setTutorType(flags.tutorType),
  ]);
}
