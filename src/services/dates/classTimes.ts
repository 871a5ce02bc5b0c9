import { accountDate, instantAt } from './accountClock';
import { clockText, parseDate, readClock } from './DateUtils';

export const MINUTES_OF_A_DAY = 1440;

/** Minutes after midnight. What runs into the next day ends above `MINUTES_OF_A_DAY`. */
export type DaySpan = { start: number; end: number };

type ClassTimes = { startTime?: string | null; endTime?: string | null };
/** `date` is "DD-MM-YYYY". */
export type DatedClass = ClassTimes & { date?: string | null };

/** A local date. Nothing when it cannot be read. */
export const dayOfClass = ({ date }: Pick<DatedClass, 'date'>) => parseDate(date, 'DD-MM-YYYY');

/** "17:30 PM" and "05:30pm" are both 1050 minutes after midnight. */
export function parseClassTime(text: string | null | undefined): number | undefined {
  const time = readClock(text);
  return time && time.hour * 60 + time.minute;
}

export const parseClassSpan = ({ startTime, endTime }: ClassTimes) =>
  spanOf(parseClassTime(startTime), parseClassTime(endTime));

/** A range of the weekly availability: "930-1030" is 09:30 to 10:30. */
export function parseSlotRange(range: string): DaySpan | undefined {
  const [start, end] = range
    .split('-')
    .map((time) => parseClassTime(time.trim().replace(/^(\d{1,2})(\d\d)$/, '$1:$2')));
  return spanOf(start, end);
}

/** When a class starts and ends, in milliseconds since 1970. Nothing when its day or times cannot be read. */
export function classInstants(event: DatedClass) {
  const day = dayOfClass(event);
  const span = parseClassSpan(event);
  return day && span && { start: instantAt(day, span.start), end: instantAt(day, span.end) };
}

/** By the account's clock, as `now` is. False when its day or times cannot be read. */
export function hasClassEnded(event: DatedClass, now = accountDate()): boolean {
  const day = dayOfClass(event);
  const span = parseClassSpan(event);
  return Boolean(day && span && atMinute(day, span.end) < now);
}

/** By the wall clock, so a change of the clocks on that day moves nothing. */
export const atMinute = (day: Date, minute: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, minute);

/** Writes minutes after midnight by a moment pattern. */
export const minuteText = (minute: number, pattern: string) =>
  clockText({ hour: Math.floor(minute / 60) % 24, minute: minute % 60 }, pattern);

/** An end at or before the start is on the next day. */
function spanOf(start: number | undefined, end: number | undefined): DaySpan | undefined {
  if (start === undefined || end === undefined) return undefined;
  return { start, end: end > start ? end : end + MINUTES_OF_A_DAY };
}
