import { RequestError } from '../network/RequestError';
import { accountSnapshot, StorageUtils } from '../storage/StorageUtils';
import { loadUserDetails } from './api';
import { storeProviderFlags } from './storedAccount';

/** Stores who is signed in as the server has them now, and hands the reply back. */
export async function refreshUser() {
  const reply = await loadUserDetails();
  const { user } = reply;
  if (!user) throw new RequestError('unusable', 'The reply has no user');
  const known = accountSnapshot().user;
  await Promise.all([
    storeProviderFlags(reply),
    StorageUtils.updateUserDetail({
      ...user,
      // Only sign-up's own reply may have named them, and without them the number cannot be verified.
      contactId: user.contactId ?? known?.contactId,
      missedCallNo: user.missedCallNo ?? known?.missedCallNo,
      needRenewForCertification: reply.needRenewForCertification,
      isRetailPlan: reply.paymentPlanType === 'RETAIL',
      toShowNewDashboard2: reply.toShowNewDashboard2,
    }),
    StorageUtils.setCompleteProfileUrl(user.completeProfileUrl ?? null),
  ]);
  return { ...reply, user };
}
