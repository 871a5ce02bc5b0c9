import { movePhoneTo } from '@test/phoneZone';
import { clockText, DateUtils, formatDate, parseDate } from './DateUtils';

test.each([
  ['2024-03-05T10:00:00', '05 Mar, 2024', '4 Mar,2024'],
  ['2024-03-01', '01 Mar, 2024', '29 Feb,2024'],
  ['2024-01-01T00:00:00', '01 Jan, 2024', '31 Dec,2023'],
  ['soon', '', ''],
  [undefined, '', ''],
])('%s is shown as "%s", the day before as "%s"', (text, day, dayBefore) => {
  expect(DateUtils.getActualDate(text)).toBe(day);
  expect(DateUtils.getDateLessOneThanActual(text)).toBe(dayBefore);
});

test.each([
  ['2024-03-05', Date.UTC(2024, 2, 5)],
  ['2024-03-05T10:00:00', new Date(2024, 2, 5, 10).getTime()],
  ['2024-03-05T10:00:00+0530', Date.UTC(2024, 2, 5, 4, 30)],
  ['2024-03-05T10:00:00.000Z', Date.UTC(2024, 2, 5, 10)],
  ['Tue Mar 05 2024 10:00:00 GMT+0530 (India Standard Time)', Date.UTC(2024, 2, 5, 4, 30)],
  ['Tue, 05 Mar 2024 00:10:00 GMT', Date.UTC(2024, 2, 5, 0, 10)],
  ['Mar 5, 2024 07:30:00 PM', new Date(2024, 2, 5, 19, 30).getTime()],
  ['05 September, 2024', new Date(2024, 8, 5).getTime()],
  // Node's own reader makes a date of these two.
  ['Class May 5 2024', Number.NaN],
  ['Feb 31, 2024', Number.NaN],
  [null, 0],
  [undefined, Number.NaN],
  ['Class 5', Number.NaN],
  ['2024-02-31', Number.NaN],
])('reads the date text %s', (text, time) => {
  expect(DateUtils.getDatefromString(text).getTime()).toBe(time);
});

test('counts calendar days, not spans of 24 hours', () => {
  const lateEvening = new Date(2024, 2, 5, 23, 59);
  expect(DateUtils.getDifferenceInDays(lateEvening, new Date(2024, 2, 6, 0, 1))).toBe(1);
  expect(DateUtils.getDifferenceInDays(lateEvening, new Date(2024, 2, 5, 0, 1))).toBe(0);
  expect(DateUtils.getDifferenceInDays(lateEvening, new Date(2024, 1, 27))).toBe(7);
  expect(DateUtils.getDifferenceInDays(lateEvening, undefined)).toBe(9007199254740991);
});

test('in New York the day of 25 hours is one day, and a date alone stays that day', () => {
  movePhoneTo('America/New_York');
  expect(DateUtils.getDifferenceInDays(new Date(2024, 10, 3), new Date(2024, 10, 4))).toBe(1);
  expect(formatDate('2024-03-05', 'D MMM')).toBe('5 Mar');
});

test('measures minutes up to now', () => {
  jest.useFakeTimers({ now: Date.UTC(2024, 2, 5, 10, 30, 30) });
  expect(DateUtils.getDifferenceInMinutes('2024-03-05T10:00:00Z')).toBe(30.5);
  jest.useRealTimers();
});

test.each([null, undefined, '', 'soon', Number.NaN, new Date(Number.NaN)])('draws %p as nothing', (value) => {
  expect(formatDate(value, 'D MMM')).toBe('');
});

test('reads a date by its pattern', () => {
  expect(parseDate('05/03/2024 07:30 pm', 'DD/MM/YYYY hh:mm a')).toEqual(new Date(2024, 2, 5, 19, 30));
  expect(parseDate('31/02/2024', 'DD/MM/YYYY')).toBeUndefined();
});

test.each([
  ['16:30 PM', '16:30 PM', '04:30pm'],
  ['04:30pm', '16:30 PM', '04:30pm'],
  ['00:15 AM', '00:15 AM', '12:15am'],
  ['12:15am', '00:15 AM', '12:15am'],
  ['12:00 PM', '12:00 PM', '12:00pm'],
  ['9:05', '09:05 AM', '09:05am'],
  ['25:00', '', ''],
])('the time %s is written "%s" and "%s"', (text, long, short) => {
  expect([clockText(text, 'HH:mm A'), clockText(text, 'hh:mma')]).toEqual([long, short]);
});
