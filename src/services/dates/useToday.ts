import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/lifecycle';
import { clock } from '../clock';
import { atMinute } from './classTimes';

/**
 * The first instant of the present day: the phone's, or with `accountDate` the account's. An app that was left
 * open overnight draws anew when it wakes.
 */
export function useToday(now: () => Date = clock.date) {
  const midnight = atMinute(now(), 0).getTime();
  const [, setSeen] = useState(midnight);
  useEffect(() => onAppStateChange(() => setSeen(atMinute(now(), 0).getTime())), [now]);
  return midnight;
}
