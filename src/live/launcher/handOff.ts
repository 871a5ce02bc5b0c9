import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { openCalendarTab } from '@/calendar';
import { useForgetTyping, useTyping } from '@/platform/common/halfTyped';
import { secondsUntil } from '@/services/dates/accountClock';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { useIsInFront, useOnFocus } from '@/services/navigation/screenHooks';
import { endErrand } from '@/services/storage/errands';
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

/** Leads on to what follows a class, and never from under another screen. */
export function useHandOff(
  details: LiveClassDetails | undefined,
  status: LiveClassLaunchStatus | undefined,
  hasJoined: boolean,
) {
  const isInFront = useIsInFront();
  /** The payment request is offered once, and again at the end to a provider who was back by then. */
  const offer = useRef<'made' | 'declined'>(undefined);
  // Only the status tells of a cancelled class, which leads nowhere.
  const isCancelled = status?.classStatus === 'CLASS_CANCELLED';
  useEffect(() => {
    if (isCancelled) void endErrand('trialClass');
  }, [isCancelled]);
  // The next notification takes no class away that leads on to its payment request.
  useTyping(hasJoined && details?.isTrialClass && !isCancelled ? 'trial' : '');
  const forgetTyping = useForgetTyping();
  // Whoever leaves the page is done with the class. Its unmounting tells less: the phone may do that as it closes the app.
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('beforeRemove', () => void endErrand('trialClass')), [navigation]);

  function leadOn() {
    if (!details || !status || isCancelled) return;
    const due = dueHandOff(details, hasJoined);
    const wasOffered = offer.current === 'made' || (offer.current && due === 'trialUnderWay');
    if (wasOffered && due === 'trialEnded') forgetTyping();
    if (!due || wasOffered || !isInFront()) return;
    offer.current = 'made';
    void endErrand('trialClass');
    if (due === 'masterClassEnded') return openCalendarTab();
    const request = { sessionId: details.sessionId ?? '', title: details.courseTitle };
    // The provider comes back to a class that is under way.
    if (due === 'trialUnderWay') navigate('SendPaymentRequestScreen', request);
    else NavigationService.replace('SendPaymentRequestScreen', request);
  }

  useEffect(leadOn);
  useOnFocus(() => {
    if (offer.current && details && dueHandOff(details, hasJoined) === 'trialUnderWay')
      offer.current = 'declined';
    leadOn();
  });
}
