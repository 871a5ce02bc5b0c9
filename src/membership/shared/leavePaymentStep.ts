import { loadUserDetails } from '@/services/account/api';
import { storeProviderFlags } from '@/services/account/storedAccount';
import { firstStepOf, goToStep } from '@/services/navigation/steps';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { loadProfileStep } from './api';

/** Goes on if the present step is not due any more: the web site or another phone may have done it. */
export async function leavePaymentStep(isInFront: () => boolean) {
  const [reply, present] = await Promise.all([loadUserDetails(), StorageUtils.getActiveStep()]);
  if (reply.nextStep === present) return false;
  // Where an enquiry's "Create your Profile" has led to the step, only this answer names it.
  if ((await loadProfileStep()).nextStep === present) return false;
  await storeProviderFlags(reply);
  if (isInFront()) await goToStep(firstStepOf(reply), { replace: true });
  return true;
}
