import { clock } from '@/services/clock';
import { classStart, type DatedClass, parseClassTime } from '@/services/dates/classTimes';
import { parseDate, secondsUntil } from '@/services/dates/DateUtils';

const ZONE_STEP = 15;
/** In minutes: a slow reply, or a phone whose clock is a little off. */
const SLACK = 5;
const WIDEST_GAP = 26 * 60;

/**
 * How many minutes the account's zone is ahead of the phone's, told from the time that it has just shown.
 * A gap that no two zones can have counts as none.
 */
export function minutesAheadOfPhone(accountTime: string | undefined) {
  const measured = (secondsUntil(accountTime) ?? 0) / 60;
  const gap = Math.round(measured / ZONE_STEP) * ZONE_STEP;
  return Math.abs(measured - gap) <= SLACK && Math.abs(gap) <= WIDEST_GAP ? gap : 0;
}

/** The instant at which a class starts. Its day and time are written in the account's zone. */
export function startInAccountZone(event: DatedClass, minutesAhead = 0) {
  if (minutesAhead === 0) return classStart(event)?.getTime();
  // Not through a local date: a change of the phone's clocks says nothing about another zone's.
  const day = parseDate(event.date, 'DD-MM-YYYY');
  const minute = parseClassTime(event.startTime);
  if (!day || minute === undefined) return undefined;
  const minutesAheadOfUtc = minutesAhead - clock.date().getTimezoneOffset();
  return Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 0, minute - minutesAheadOfUtc);
}
