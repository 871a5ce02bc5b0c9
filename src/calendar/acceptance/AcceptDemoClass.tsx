import { useRef, useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader, useOnLeave } from '@/services/navigation/screenHooks';
import { tellRefusal } from '@/services/network/outcome';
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
  const opener = useRef({ isLeft: false, isBehind: false }).current;
  function tellOpener() {
    if (!opener.isBehind) return;
    opener.isBehind = false;
    store.dispatch(StoreActions.refreshInbox());
    updateStateOnBack?.();
  }
  useOnLeave(() => {
    opener.isLeft = true;
    tellOpener();
  });

  const [accept, isAccepting] = useSubmitOnce(async (turnOffTrainingMode: boolean) => {
    const outcome = await acceptDemo(attendeeId, turnOffTrainingMode);
    if (!outcome.isDone) return tellRefusal(outcome);
    opener.isBehind = true;
    setAccepted(true);
    // The class bar has no timer yet for a demo that is held today.
    store.dispatch(StoreActions.refreshCalendarEvents());
    if (opener.isLeft) tellOpener();
  });

  function leave() {
    tellOpener();
    close();
  }

  if (isAccepted) return <AcceptedDemo onOkay={leave} />;
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {details ? <AcceptDemoForm details={details} isAccepting={isAccepting} onAccept={accept} /> : null}
    </LoadFrame>
  );
}
