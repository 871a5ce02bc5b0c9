import { useEffect, useRef, useState } from 'react';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { ClassActivityItem } from './api';
import { phaseOf } from './classRules';

/**
 * Follows the clock, for a provider who waits on the page; the row is drawn again only when it changes.
 * `onOver` runs when the class has ended, or can no longer be launched.
 */
export function usePhase(item: ClassActivityItem, isUpcoming: boolean, onOver: () => void) {
  const [, setSeen] = useState(() => phaseOf(item));
  const timers = useTimers();
  useEffect(
    () => (isUpcoming ? timers.every(5000, () => setSeen(phaseOf(item))) : undefined),
    [timers, item, isUpcoming],
  );

  const phase = phaseOf(item);
  const before = useRef(phase);
  const tell = useStableCallback(onOver);
  useEffect(() => {
    if (before.current !== 'other' && phase === 'other') tell();
    before.current = phase;
  }, [phase, tell]);
  return phase;
}
