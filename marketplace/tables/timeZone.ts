import moment from 'moment';
import { type Account, defineAccountFields } from '../world/accounts';
import { DAY, HOUR } from '../world/clock';

/** At first this machine's zone, which is the browser's too. */
export const zoned = defineAccountFields({ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone });

/** By a Moment pattern, such as "DD-MM-YYYY" or "HH:mm A". */
export const formatTime = (account: Account, instant: number, pattern: string) =>
  moment.utc(wallTimeOf(account, instant)).format(pattern);

/** `readTime(account, '31/01/2027 04:30pm', 'DD/MM/YYYY hh:mma')`; absent when the text does not fit. */
export function readTime(account: Account, text: string, pattern: string): number | undefined {
  const read = moment.utc(text, pattern, true);
  return read.isValid() ? instantOf(account, read.valueOf()) : undefined;
}

/** The same time of day so many days later, also across a change of the clocks. */
export const daysLater = (account: Account, instant: number, days: number) =>
  instantOf(account, wallTimeOf(account, instant) + days * DAY);

/** That hour of the instant's day; without an hour, the day's start. */
export const atHour = (account: Account, instant: number, hour = 0) =>
  instantOf(account, Math.floor(wallTimeOf(account, instant) / DAY) * DAY + hour * HOUR);

/** "MONDAY" to "SUNDAY". */
export const weekdayOf = (account: Account, instant: number) =>
  formatTime(account, instant, 'dddd').toUpperCase();

const formats = new Map<string, Intl.DateTimeFormat>();

/** The instant at which a clock in Greenwich shows what the account's clock shows at this one. */
function wallTimeOf(account: Account, instant: number): number {
  const { timeZone } = zoned(account);
  const format =
    formats.get(timeZone) ??
    new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  formats.set(timeZone, format);
  return Date.parse(`${format.format(instant).replace(' ', 'T')}Z`) + (instant % 1000);
}

function instantOf(account: Account, wallTime: number): number {
  const offsetAt = (instant: number) => wallTimeOf(account, instant) - instant;
  // The first guess may lie on the other side of a change of the clocks.
  return wallTime - offsetAt(wallTime - offsetAt(wallTime));
}
