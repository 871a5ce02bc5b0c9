import { accountText } from '@/services/dates/accountClock';
import { DateUtils, type DateValue, parseDate } from '@/services/dates/DateUtils';

/** The date chip of a thread by the account's clock, as `now` is too; "" for a date that cannot be read. */
export function threadDate(date: DateValue, now: Date): string {
  const day = parseDate(accountText(date, 'YYYY-MM-DD'), 'YYYY-MM-DD');
  if (!day) return '';
  if (day.getFullYear() !== now.getFullYear()) return accountText(date, 'DD/MM/YY');
  const daysAgo = DateUtils.getDifferenceInDays(day, now) * (day > now ? -1 : 1);
  if (daysAgo === 0) return accountText(date, 'hh:mma');
  if (daysAgo === 1) return 'Yesterday';
  return accountText(date, daysAgo >= 7 ? 'DD/MM' : 'dddd');
}
