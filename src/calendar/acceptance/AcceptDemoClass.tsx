import { useRef, useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader, useOnLeave } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { LoadFrame } from '@/widgets';
import { AcceptDemoForm } from './AcceptDemoForm';
import { AcceptedDemo } from './AcceptedDemo';
import { type AcceptDemoDetails, acceptDemo, loadAcceptDemoDetails } from './api';

/** In training mode, a demo that a student has booked waits here for the provider's word. */
export function AcceptDemoClass({ params }: ScreenProps<'AcceptDemoClass'>) {
  const { enquiryId, attendeeId, updateStateOnBack } = params;
  useHeader({ title: 'Accept Demo Class' });
  const close = useCloseScreen();
  const load = () => loadAcceptDemoDetails(enquiryId, attendeeId);
  const { data: details, status, message, reload, update } = useNews(useLoaded(load));
  const firstTime = useRef<AcceptDemoDetails['demoTime']>(undefined);
  firstTime.current ??= details?.demoTime;
  const [isAccepted, setAccepted] = useState(false);
  useOnLeave(() => isAccepted && updateStateOnBack?.());

  const [accept, isAccepting] = useSubmitOnce(async (turnOffTrainingMode: boolean) => {
    // The student may have moved the demo a moment ago, and whoever misses it is suspended.
    const latest = await load();
    if (latest.demoTime !== details?.demoTime) return update(() => latest);
    await acceptDemo(attendeeId, turnOffTrainingMode);
    setAccepted(true);
  });

  if (isAccepted) return <AcceptedDemo onOkay={close} />;
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {details ? (
        <AcceptDemoForm
          // What was ticked holds for the time that was shown.
          key={details.demoTime}
          details={details}
          isMoved={details.demoTime !== firstTime.current}
          isAccepting={isAccepting}
          onAccept={accept}
        />
      ) : null}
    </LoadFrame>
  );
}
