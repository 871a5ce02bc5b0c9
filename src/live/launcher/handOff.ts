import { useEffect, useRef } from 'react';
import { secondsUntil } from '@/services/dates/DateUtils';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useIsInFront, useOnFocus } from '@/services/navigation/screenHooks';
import type { LiveClassDetails, LiveClassLaunchStatus } from './api';

type HandOff = 'trialEnded' | 'trialUnderWay' | 'masterClassEnded';

const TRIAL_SECONDS = 16 * 60;

export function dueHandOff(details: LiveClassDetails, hasJoined: boolean): HandOff | undefined {
  const hasEnded = (secondsUntil(details.endTime) ?? 1) <= 0;
  if (details.isTrialClass && hasEnded) return 'trialEnded';
  if (details.isTrialClass && hasJoined && -(secondsUntil(details.startTime) ?? 0) >= TRIAL_SECONDS) {
    return 'trialUnderWay';
  }
  return details.isWebinar && hasEnded ? 'masterClassEnded' : undefined;
}

/** Leads on to what follows a class: once for each reason, and never from under another screen. */
export function useHandOff(
  details: LiveClassDetails | undefined,
  status: LiveClassLaunchStatus | undefined,
  hasJoined: boolean,
) {
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const done = useRef(new Set<HandOff>());
  const isAtPayment = useRef(false);

  function check() {
    // Only the status tells of a cancelled class, which leads nowhere.
    if (!details || !status || status.classStatus === 'CLASS_CANCELLED' || !isInFront()) return;
    const due = dueHandOff(details, hasJoined);
    // Who comes back from the payment request after the class has ended is not sent there again.
    if (due && isAtPayment.current) done.current.add(due);
    isAtPayment.current = false;
    if (!due || done.current.has(due)) return;
    done.current.add(due);

    if (due === 'trialUnderWay') isAtPayment.current = true;
    else close();
    if (due === 'masterClassEnded') navigate('Dashboard', { routeName: 'CALENDAR' });
    else
      navigate('SendPaymentRequestScreen', {
        sessionId: details.sessionId ?? '',
        title: details.courseTitle,
      });
  }

  useEffect(check);
  useOnFocus(check);
}
