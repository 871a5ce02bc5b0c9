import { useEffect } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { Button, EmptyState } from '@/widgets';
import { leavePaymentStep } from '../shared/leavePaymentStep';
import { useSkipping } from './SkipPaymentDialog';

/** Sign-up on an iPhone. The page opens by itself only once, or closing it unpaid would open it for ever. */
export function PaymentStepOnTheWeb({ path }: { path: string }) {
  const isInFront = useIsInFront();
  const skipping = useSkipping();
  useHeader({ title: 'Upgrade Plan', right: skipping.link });

  const [choosePlan, isBusy] = useSubmitOnce(async (mayHavePaid: boolean) => {
    // The question after the last visit may have got no answer, and nobody must be sent to pay twice.
    if (mayHavePaid && (await leavePaymentStep(isInFront))) return;
    if (await openUrl(path)) await leavePaymentStep(isInFront);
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
