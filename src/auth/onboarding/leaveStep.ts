import { loadUserDetails } from '@/services/account/api';
import { storeProviderFlags } from '@/services/account/storedAccount';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import { goToStep } from '@/services/navigation/steps';
import { RequestError } from '@/services/network/RequestError';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** Stores the user as onboarding has left them, and hands the reply back. */
export async function refreshUser() {
  const reply = await loadUserDetails();
  const { user } = reply;
  if (!user) throw new RequestError('unusable', 'The reply has no user');
  await Promise.all([
    storeProviderFlags(reply),
    StorageUtils.updateUserDetail({
      ...user,
      ...(reply.toShowNewDashboard2 && { toShowNewDashboard2: true }),
      isRetailPlan: reply.paymentPlanType === 'RETAIL',
    }),
    StorageUtils.setCompleteProfileUrl(user.completeProfileUrl ?? null),
  ]);
  return reply;
}

/** Puts the next step in this one's place. Rejects, and stays, when the user cannot be refreshed for home. */
export async function leaveStep(nextStep: string | undefined) {
  if (nextStep !== 'DASHBOARD') return goToStep(nextStep, { replace: true });
  inBackground(StorageUtils.setActiveStep(nextStep), 'Storing the step');
  await refreshUser();
  navigate('DashboardNavigationDrawer');
}

/** `leaveStep` for the steps that are not stored. */
export async function followStep(nextStep: string | undefined, { replace = false } = {}) {
  if (nextStep === 'DASHBOARD') return leaveStep(nextStep);
  goToStep(nextStep, { replace, store: false });
}
