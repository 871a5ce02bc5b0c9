import { threadDate } from './threadDate';

test.each([
  ['2027-01-20 21:05:00', '09:05pm'],
  ['2027-01-19 23:59:00', 'Yesterday'],
  ['2027-01-14 00:00:00', 'Thursday'],
  ['2027-01-13 23:59:00', '13/01'],
  ['2027-01-21 08:00:00', 'Thursday'],
  ['2026-12-31 23:00:00', '31/12/26'],
  [new Date(2027, 0, 19).getTime(), 'Yesterday'],
  ['soon', ''],
  [undefined, ''],
])('on 20 January 2027 a thread of %s shows "%s"', (date, chip) => {
  expect(threadDate(date, new Date(2027, 0, 20, 0, 30))).toBe(chip);
});
