import { useEffect, useState } from 'react';
import { clock, useTimers } from '@/services/clock';
import { TextBolder } from '@/widgets';
import { type SupportKind, supportHours } from './supportHours';

const CHECK_EVERY = 6000;

export function useIsSupportOnline(type: SupportKind) {
  const [isOnline, setOnline] = useState(() => supportHours[type](clock.date()));
  const timers = useTimers();
  useEffect(
    () => timers.every(CHECK_EVERY, () => setOnline(supportHours[type](clock.date()))),
    [timers, type],
  );
  return isOnline;
}

export function SupportOfflineTag({ type }: { type: SupportKind }) {
  return useIsSupportOnline(type) ? null : (
    <TextBolder variant="caption" tone="error">
      - Offline
    </TextBolder>
  );
}
