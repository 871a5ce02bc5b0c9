import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/lifecycle';
import { clock } from '../clock';
import { atMinute } from './classTimes';

const midnight = () => atMinute(clock.date(), 0).getTime();

/** The first instant of the phone's present day. An app that was left open overnight draws anew when it wakes. */
export function useToday() {
  const [, setSeen] = useState(midnight);
  useEffect(() => onAppStateChange(() => setSeen(midnight())), []);
  return midnight();
}
