import { useEffect, useReducer } from 'react';
import { clock, useTimers } from '@/services/clock';

/** The time of this drawing; draws again every minute. */
export function useNow(): Date {
  const [, redraw] = useReducer((drawings: number) => drawings + 1, 0);
  const timers = useTimers();
  useEffect(() => timers.every(60_000, redraw), [timers]);
  return clock.date();
}
