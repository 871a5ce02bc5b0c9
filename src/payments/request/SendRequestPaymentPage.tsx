import { useRef, useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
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
  const { onBackPress, tellSaved } = useOpener(params);

  if (confirmation) return <RequestSent confirmation={confirmation} onOkay={onBackPress} />;

  const isPending = proposal?.showProposal && !isEditing;
  const title = `${isPending ? 'Pending' : 'Send'} Payment request to ${params.studentName ?? 'the student'}`;
  return (
    <>
      <ClosableBar title={proposal && title} onClose={onBackPress} />
      {!proposal ? (
        <LoadFrame status={status} message={message} onRetry={reload} />
      ) : isPending ? (
        <PendingRequest proposal={proposal} onEdit={() => setEditing(true)} />
      ) : (
        <RequestForm
          payer={payer}
          proposal={proposal}
          onSaved={(saved) => {
            tellSaved();
            setConfirmation(saved);
          }}
        />
      )}
    </>
  );
}

/** The opener hears of a saved request however the page is left, even if that was before the reply came. */
function useOpener({ goToMessageScreen, updateStateOnBack }: RouteParams['SendRequestPaymentPage']) {
  const close = useCloseScreen();
  const hasNews = useRef(false);
  const hasLeft = useRef(false);
  useOnLeave(() => {
    hasLeft.current = true;
    if (hasNews.current) updateStateOnBack?.();
  });

  return {
    onBackPress() {
      hasNews.current = false;
      updateStateOnBack?.();
      close();
    },
    tellSaved() {
      // The student's card names the next payment.
      refreshStudents();
      goToMessageScreen?.();
      hasNews.current = true;
      if (hasLeft.current) updateStateOnBack?.();
    },
  };
}
