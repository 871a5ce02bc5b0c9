import moment from 'moment';
import { clock } from '../clock';
import { months } from '../constants/EnquiryConstants';
import { convertSizeInBytes, escapeRegExp } from '../textFormats';

export { clockText, readClock } from './clockText';

/** A date, milliseconds since 1970, or a date text of the server or the session store. */
export type DateValue = Date | number | string | null | undefined;

const MINUTE = 60_000;
const DAY = 86_400_000;
const DATE_ALONE = /^\d{4}-\d{2}-\d{2}$/;
const WRITTEN_OUT = ['MMM D YYYY', 'D MMM YYYY']
  .flatMap((day) => [day, `${day} H:mm`, `${day} H:mm:ss`, `${day} h:mm A`, `${day} h:mm:ss A`])
  .flatMap((pattern) => [pattern, `${pattern} Z`]);

/**
 * Writes a date in local time by a moment pattern, and an unreadable one as "". A date without a time
 * is shown as that very day in every time zone.
 */
export function formatDate(value: DateValue, pattern: string): string {
  if (value === null || value === undefined) return '';
  const date =
    typeof value === 'string' && DATE_ALONE.test(value) ? parseDate(value, 'YYYY-MM-DD') : toDate(value);
  return date && !Number.isNaN(date.getTime()) ? moment(date).format(pattern) : '';
}

/** "3 hours ago". No date, and one that the phone's clock has not reached, count as now; an unreadable one is "". */
export function timeAgo(value: DateValue): string {
  const now = clock.now();
  const time = value === null || value === undefined ? now : toDate(value).getTime();
  return Number.isNaN(time) ? '' : moment(Math.min(time, now)).from(now);
}

/** Reads a local date written by a moment pattern, or by one of several. Nothing when it cannot be read. */
export function parseDate(text: string | null | undefined, pattern: string | string[]): Date | undefined {
  if (!text) return undefined;
  const read = moment(text, pattern);
  return read.isValid() ? read.toDate() : undefined;
}

export const DateUtils = {
  getCurrentDate: () => clock.date(),

  /** "2024-03-05T10:00:00" is "05 Mar, 2024": the day as the server wrote it, whatever the time zone. */
  getActualDate(text: string | null | undefined): string {
    const [year, month, day] = dayPart(text).split('-');
    const monthName = months[Number(month) - 1];
    return monthName && day ? `${day} ${monthName}, ${year}` : '';
  },

  /** "2024-03-05T10:00:00" is "4 Mar,2024". */
  getDateLessOneThanActual(text: string | null | undefined): string {
    const day = parseDate(dayPart(text), 'YYYY-MM-DD');
    return day ? moment(day).subtract(1, 'day').format('D MMM,YYYY') : '';
  },

  /**
   * A date alone is midnight UTC, a time without a zone is local. Null, the store's answer for a key that
   * holds nothing, is the start of 1970. Anything unreadable is an invalid date.
   */
  getDatefromString(text: string | null | undefined): Date {
    if (text === null) return new Date(0);
    if (typeof text !== 'string') return new Date(text ?? Number.NaN);
    const iso = (DATE_ALONE.test(text) ? moment.utc : moment)(text, moment.ISO_8601, true);
    return iso.isValid() ? iso.toDate() : readWrittenOut(text);
  },

  getDateWithOutTimeComponent: (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate()),

  /** Calendar days between the two, in either order. */
  getDifferenceInDays(first: Date | null | undefined, second: Date | null | undefined): number {
    if (!first || !second) return Number.MAX_SAFE_INTEGER;
    const midnight = (date: Date) => DateUtils.getDateWithOutTimeComponent(date).getTime();
    // Rounded, since a day has 23 or 25 hours when the clocks change.
    return Math.round(Math.abs(midnight(first) - midnight(second)) / DAY);
  },

  /** Positive for a time in the past that the phone has stored. */
  getDifferenceInMinutes(text: string | null | undefined): number {
    return (clock.byPhone() - DateUtils.getDatefromString(text).getTime()) / MINUTE;
  },

  escapeRegExp,
  convertSizeInBytes,
};

export function toDate(value: Date | number | string) {
  return typeof value === 'string' ? DateUtils.getDatefromString(value) : new Date(value);
}

/** "Tue Mar 05 2024 10:00:00 GMT+0530 (IST)", "5 March, 2024". Not `new Date`: the phones' engine reads few of them. */
function readWrittenOut(text: string) {
  const plain = text
    .replace(/^(mon|tue|wed|thu|fri|sat|sun)[a-z]*|\([^()]*\)|(GMT|UTC)(?=[+-])/gi, '')
    .replace(/GMT|UTC|Z$/, ' Z')
    .replace(/([a-z]{3})[a-z]+/i, '$1')
    .replace(/(?:[\s,]+|^)0?/g, ' ')
    .trim();
  return moment(plain, WRITTEN_OUT, true).toDate();
}

function dayPart(text: string | null | undefined) {
  return text?.split(/[T ]/)[0] ?? '';
}
