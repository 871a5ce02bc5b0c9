import { useState } from 'react';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
import { LoadFrame, TopBar } from '@/widgets';
import { type Confirmation, loadFeeProposal } from './api';
import { RequestForm } from './form/RequestForm';
import { PendingRequest } from './PendingRequest';
import { RequestSent } from './RequestSent';

/** Asks one student for a fee, or shows the request that is still pending. */
export function SendRequestPaymentPage({ params }: ScreenProps<'SendRequestPaymentPage'>) {
  const payer = { attendeeId: params.attendeeId ?? undefined, enquiryId: params.enquiryId ?? undefined };
  const { status, data: proposal, message, reload } = useLoaded(() => loadFeeProposal(payer));
  const [isEditing, setEditing] = useState(false);
  const [confirmation, setConfirmation] = useState<Confirmation>();
  const close = useCloseScreen();
  const forgetTyping = useForgetTyping();
  useOnLeave(() => {
    params.updateStateOnBack?.();
    params.goToMessageScreen?.();
  });

  function confirm(request: Confirmation) {
    forgetTyping();
    setConfirmation(request);
  }

  if (confirmation) return <RequestSent confirmation={confirmation} onOkay={close} />;

  const isPending = proposal?.showProposal && !isEditing;
  const title = `${isPending ? 'Pending' : 'Send'} Payment request to ${params.studentName ?? 'the student'}`;
  return (
    <>
      <TopBar title={title} onClose={close} />
      {!proposal ? (
        <LoadFrame status={status} message={message} onRetry={reload} />
      ) : isPending ? (
        <PendingRequest proposal={proposal} onEdit={() => setEditing(true)} />
      ) : (
        <RequestForm payer={payer} proposal={proposal} onSaved={confirm} />
      )}
    </>
  );
}
