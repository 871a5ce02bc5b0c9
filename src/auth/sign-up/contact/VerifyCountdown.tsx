import { useEffect } from 'react';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { TextBolder } from '@/widgets';
import { useCountdown } from '@/widgets/countdown/useCountdown';

type Props = {
  /** In seconds. */
  until: number;
  onFinish: () => void;
  /** Repeated every `customDuration` milliseconds while the countdown runs. */
  customAction: () => void;
  customDuration: number;
};

export function VerifyCountdown({ until, onFinish, customAction, customDuration }: Props) {
  const secondsLeft = useCountdown(until, { onFinish });
  const isRunning = secondsLeft > 0;
  const act = useStableCallback(customAction);
  const timers = useTimers();
  useEffect(
    () => (isRunning ? timers.every(customDuration, act) : undefined),
    [isRunning, timers, customDuration, act],
  );

  const parts = [Math.floor(secondsLeft / 60) % 60, secondsLeft % 60];
  return (
    <TextBolder role="timer" variant="note" style={{ fontVariant: ['tabular-nums'] }}>
      {parts.map((part) => String(part).padStart(2, '0')).join(':')}
    </TextBolder>
  );
}
