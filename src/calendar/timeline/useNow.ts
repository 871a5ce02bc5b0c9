import { useEffect, useState } from 'react';
import { clock, useTimers } from '@/services/clock';

const MINUTE = 60_000;

/** The present minute, as one and the same date while it lasts. Draws again every minute. */
export function useNow(): Date {
  const [now, setNow] = useState(clock.date);
  const timers = useTimers();
  useEffect(() => timers.every(MINUTE, () => setNow(clock.date())), [timers]);
  // The timer does not keep step with the minutes, and sleeps while the app does.
  if (Math.floor(now.getTime() / MINUTE) !== Math.floor(clock.now() / MINUTE)) setNow(clock.date());
  return now;
}
