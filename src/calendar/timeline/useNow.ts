import { useEffect, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { knowAccountZone } from '@/services/account/api';
import { useTimers } from '@/services/clock';
import { accountDate, accountZone } from '@/services/dates/accountClock';

const MINUTE = 60_000;
const minuteOf = (date: Date) => Math.floor(date.getTime() / MINUTE);

/** The account's present minute, as one and the same date while it lasts. Draws again every minute. */
export function useNow(): Date {
  useWatched(accountZone);
  const [now, setNow] = useState(() => accountDate());
  const timers = useTimers();
  useEffect(() => {
    void knowAccountZone();
    return timers.every(MINUTE, () => {
      void knowAccountZone();
      setNow(accountDate());
    });
  }, [timers]);
  // The timer does not keep step with the minutes, and sleeps while the app does.
  const present = accountDate();
  if (minuteOf(now) !== minuteOf(present)) setNow(present);
  return now;
}
