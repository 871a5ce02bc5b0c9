import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useTimers } from '@/services/clock';

/**
 * Carries a tap out after `delay`. Further taps are ignored meanwhile, and one that is still waiting when
 * the provider leaves the screen is forgotten. `waitingTap` names it, so that it can show it was heard.
 */
export function useDelayedTap(delay: number) {
  const [waitingTap, setWaitingTap] = useState<string>();
  const isWaiting = useRef(false);
  const timers = useTimers();

  const forget = useCallback(() => {
    timers.cancelAll();
    isWaiting.current = false;
    setWaitingTap(undefined);
  }, [timers]);
  useFocusEffect(useCallback(() => forget, [forget]));

  const later = (name: string, action: () => void) => {
    if (isWaiting.current) return;
    isWaiting.current = true;
    setWaitingTap(name);
    timers.after(delay, () => {
      forget();
      action();
    });
  };
  return { later, waitingTap };
}
