import { loadUserDetails } from '@/services/account/api';
import { storeProviderFlags } from '@/services/account/storedAccount';
import { firstStepOf, goToStep } from '@/services/navigation/steps';

/** Goes on with sign-up if none of these steps is due any more: the web site or another phone may have done it. */
export async function leavePaymentStep(steps: string[], isInFront: () => boolean) {
  const reply = await loadUserDetails();
  const step = firstStepOf(reply);
  if (step && steps.includes(step)) return false;
  await storeProviderFlags(reply);
  if (isInFront()) await goToStep(step, { replace: true });
  return true;
}
