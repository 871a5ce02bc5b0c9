import { formatDate } from '@/services/dates/DateUtils';
import { WEEKDAYS } from '../records/slotRules';

const DASH = '\u00a0\u2013\u00a0';

/** The start of the day that lies so many days later. */
export const daysAfter = (day: Date, days: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);

export const startOfDay = (day: Date) => daysAfter(day, 0);

export const isSameDay = (one: Date, other: Date) =>
  startOfDay(one).getTime() === startOfDay(other).getTime();

/** Monday is 0. */
export const weekdayIndexOf = (day: Date) => (day.getDay() + 6) % 7;

export const weekdayNameOf = (day: Date) => WEEKDAYS[weekdayIndexOf(day)] ?? '';

export const mondayOf = (day: Date) => daysAfter(day, -weekdayIndexOf(day));

export const weekOf = (day: Date) => WEEKDAYS.map((_, index) => daysAfter(mondayOf(day), index));

/** A day as the calendar's requests write it. */
export const requestDate = (day: Date) => formatDate(day, 'YYYY-MM-DD');

/** A day as the records of classes write it. */
export const classDate = (day: Date) => formatDate(day, 'DD-MM-YYYY');

/** "Mar 2027", "Mar – Apr 2027" or "Dec, 2026 – Jan, 2027". */
export function weekTitle(day: Date): string {
  const monday = mondayOf(day);
  const sunday = daysAfter(monday, 6);
  if (monday.getMonth() === sunday.getMonth()) return formatDate(monday, 'MMM YYYY');
  return monday.getFullYear() === sunday.getFullYear()
    ? formatDate(monday, 'MMM') + DASH + formatDate(sunday, 'MMM YYYY')
    : formatDate(monday, 'MMM, YYYY') + DASH + formatDate(sunday, 'MMM, YYYY');
}
