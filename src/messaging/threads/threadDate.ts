import { DateUtils, type DateValue, formatDate, parseDate } from '@/services/dates/DateUtils';

/** The date chip of a thread; "" for a date that cannot be read. */
export function threadDate(date: DateValue, now: Date): string {
  const day = parseDate(formatDate(date, 'YYYY-MM-DD'), 'YYYY-MM-DD');
  if (!day) return '';
  if (day.getFullYear() !== now.getFullYear()) return formatDate(date, 'DD/MM/YY');
  const daysAgo = DateUtils.getDifferenceInDays(day, now) * (day > now ? -1 : 1);
  if (daysAgo === 0) return formatDate(date, 'hh:mma');
  if (daysAgo === 1) return 'Yesterday';
  return formatDate(date, daysAgo >= 7 ? 'DD/MM' : 'dddd');
}
