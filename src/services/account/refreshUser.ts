import { RequestError } from '../network/RequestError';
import { StorageUtils } from '../storage/StorageUtils';
import { loadUserDetails } from './api';
import { storeProviderFlags } from './storedAccount';

/** Stores who is signed in as the server has them now, and hands the reply back. */
export async function refreshUser() {
  const reply = await loadUserDetails();
  const { user } = reply;
  if (!user) throw new RequestError('unusable', 'The reply has no user');
  await Promise.all([
    storeProviderFlags(reply),
    StorageUtils.updateUserDetail({
      ...user,
      needRenewForCertification: reply.needRenewForCertification,
      isRetailPlan: reply.paymentPlanType === 'RETAIL',
      toShowNewDashboard2: reply.toShowNewDashboard2,
    }),
    StorageUtils.setCompleteProfileUrl(user.completeProfileUrl ?? null),
  ]);
  return { ...reply, user };
}
