import { useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useNewsForOpener } from '@/services/navigation/screenHooks';
import { refreshStudents } from '@/services/store/refreshStudents';
import { ClosableBar, LoadFrame } from '@/widgets';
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
  const tellOpener = useNewsForOpener(() => params.updateStateOnBack?.());

  /** Also when only the answer was lost: the request may stand all the same. */
  function onSent() {
    // The student's card names the next payment.
    refreshStudents();
    params.goToMessageScreen?.();
    tellOpener();
  }

  function onBackPress() {
    tellOpener();
    close();
  }

  if (confirmation) return <RequestSent confirmation={confirmation} onOkay={onBackPress} />;

  const isPending = proposal?.showProposal && !isEditing;
  const title = `${isPending ? 'Pending' : 'Send'} Payment request to ${params.studentName ?? 'the student'}`;
  return (
    <>
      <ClosableBar title={title} onClose={onBackPress} />
      {!proposal ? (
        <LoadFrame status={status} message={message} onRetry={reload} />
      ) : isPending ? (
        <PendingRequest proposal={proposal} onEdit={() => setEditing(true)} />
      ) : (
        <RequestForm payer={payer} proposal={proposal} onSent={onSent} onSaved={setConfirmation} />
      )}
    </>
  );
}
