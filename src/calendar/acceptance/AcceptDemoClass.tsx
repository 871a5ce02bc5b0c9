import { useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader, useNewsForOpener } from '@/services/navigation/screenHooks';
import { tellRefusal } from '@/services/network/outcome';
import { tellFailure } from '@/services/network/RequestError';
import { StoreActions, store } from '@/services/store/store';
import { LoadFrame } from '@/widgets';
import { AcceptDemoForm } from './AcceptDemoForm';
import { AcceptedDemo } from './AcceptedDemo';
import { acceptDemo, loadAcceptDemoDetails } from './api';

/** In training mode, a demo that a student has booked waits here for the provider's word. */
export function AcceptDemoClass({ params }: ScreenProps<'AcceptDemoClass'>) {
  const { enquiryId, attendeeId, updateStateOnBack } = params;
  useHeader({ title: 'Accept Demo Class' });
  const close = useCloseScreen();
  const {
    data: details,
    status,
    message,
    reload,
  } = useLoaded(() => loadAcceptDemoDetails(enquiryId, attendeeId));
  const [isAccepted, setAccepted] = useState(false);

  // However and whenever the provider leaves, the opener must stop offering an accepted demo.
  const tellOpener = useNewsForOpener(() => {
    store.dispatch(StoreActions.refreshInbox());
    updateStateOnBack?.();
  });

  const [accept, isAccepting] = useSubmitOnce(
    async (turnOffTrainingMode: boolean) => {
      const outcome = await acceptDemo(attendeeId, turnOffTrainingMode);
      if (!outcome.isDone) return tellRefusal(outcome);
      tellOpener();
      setAccepted(true);
      // The class bar has no timer yet for a demo that is held today.
      store.dispatch(StoreActions.refreshCalendarEvents());
    },
    (error) => {
      // The demo is accepted all the same if only the answer was lost.
      tellOpener();
      tellFailure(error);
    },
  );

  if (isAccepted) return <AcceptedDemo onOkay={close} />;
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {details ? <AcceptDemoForm details={details} isAccepting={isAccepting} onAccept={accept} /> : null}
    </LoadFrame>
  );
}
