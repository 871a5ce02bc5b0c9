import { useEffect } from 'react';
import { loadUserDetails } from '@/services/account/api';
import { storeProviderFlags } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { firstStepOf, goToStep } from '@/services/navigation/steps';
import { Button, EmptyState } from '@/widgets';
import { useSkipping } from './SkipPaymentDialog';

/** Sign-up on an iPhone. The page opens by itself only once, or closing it unpaid would open it for ever. */
export function PaymentStepOnTheWeb({ path }: { path: string }) {
  const isInFront = useIsInFront();
  const skipping = useSkipping();
  useHeader({ title: 'Upgrade Plan', right: skipping.link });

  async function leaveIfDone() {
    const reply = await loadUserDetails();
    const step = firstStepOf(reply);
    if (step === 'PAYMENT_ENROLL') return false;
    await storeProviderFlags(reply);
    if (isInFront()) await goToStep(step, { replace: true });
    return true;
  }

  const [choosePlan, isBusy] = useSubmitOnce(async (mayHavePaid: boolean) => {
    // The question after the last visit may have got no answer, and nobody must be sent to pay twice.
    if (mayHavePaid && (await leaveIfDone())) return;
    if (await openUrl(path)) await leaveIfDone();
  });
  useEffect(() => choosePlan(false), [choosePlan]);

  return (
    <>
      <EmptyState
        icon="crown"
        title="Upgrade to Premium Membership"
        text="Choose your plan on the Brivolo web site."
      >
        <Button onPress={() => choosePlan(true)} isSubmitting={isBusy}>
          Continue with Payment
        </Button>
      </EmptyState>
      {skipping.dialog}
    </>
  );
}
