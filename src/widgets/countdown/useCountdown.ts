import { useEffect, useMemo, useState } from 'react';
import { onAppStateChange } from '@/platform/lifecycle';
import { clock, useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';

export type CountdownEvents = {
  /** Called once, when the countdown ends. */
  onFinish?: () => void;
  /** Called after every tick with the seconds left. */
  updateTimer?: (secondsLeft: number) => void;
  /** Called every five seconds while the countdown runs. */
  saveDuration?: () => void;
};

const SECOND = 1000;
const SAVE_INTERVAL = 5 * SECOND;
/** A timer can fire a moment early; it still counts for the second that it was set for. */
const EARLY_TOLERANCE = 20;

/**
 * The whole seconds left. It runs towards a point in time, so neither a late timer nor a stay in the
 * background puts it behind. A changed `until` moves that point; once ended, it never ticks again.
 */
export function useCountdown(until: number, { onFinish, updateTimer, saveDuration }: CountdownEvents = {}) {
  const seconds = Number.isFinite(until) ? Math.max(0, Math.floor(until)) : 0;
  const endsAt = useMemo(() => clock.moment() + seconds * SECOND, [seconds]);
  const [reading, setReading] = useState({ endsAt, left: seconds });
  const timers = useTimers();

  const read = useStableCallback(() => {
    const millisecondsLeft = endsAt - clock.moment();
    const left = Math.max(0, Math.ceil((millisecondsLeft - EARLY_TOLERANCE) / SECOND));
    setReading({ endsAt, left });
    return { left, nextTickIn: millisecondsLeft - (left - 1) * SECOND };
  });
  const report = useStableCallback((left: number) => {
    if (left === 0) onFinish?.();
    updateTimer?.(left);
  });
  const save = useStableCallback(() => saveDuration?.());

  useEffect(() => {
    let isInBackground = false;
    const stopWatching = onAppStateChange((state) => {
      if (state !== 'inactive') isInBackground = state === 'background';
      if (state === 'active') read();
    });
    const stop = () => {
      timers.cancelAll();
      stopWatching();
    };
    const tick = () => {
      if (isInBackground) return void timers.after(SECOND, tick);
      const { left, nextTickIn } = read();
      if (left === 0) stop();
      else timers.after(nextTickIn, tick);
      report(left);
    };
    timers.after(SECOND, tick);
    timers.every(SAVE_INTERVAL, save);
    return stop;
  }, [timers, read, report, save]);

  return reading.endsAt === endsAt ? reading.left : seconds;
}
