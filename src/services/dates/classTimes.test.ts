import { classInstants, hasClassEnded, parseClassSpan, parseSlotRange } from './classTimes';

test.each([
  ['09:05 AM', '21:05 PM', { start: 545, end: 1265 }],
  ['09:05 PM', '10:00pm', { start: 1265, end: 1320 }],
  ['00:30 AM', '12:30 PM', { start: 30, end: 750 }],
  ['23:00 PM', '00:00 AM', { start: 1380, end: 1440 }],
  ['soon', '10:00 AM', undefined],
])('a class from %s to %s', (startTime, endTime, span) => {
  expect(parseClassSpan({ startTime, endTime })).toEqual(span);
});

test.each([
  ['930-1030', { start: 570, end: 630 }],
  ['0900-1400', { start: 540, end: 840 }],
  ['2200-030', { start: 1320, end: 1470 }],
  ['930', undefined],
  ['930-2575', undefined],
])('the range %s', (range, span) => {
  expect(parseSlotRange(range)).toEqual(span);
});

test('a class that runs to midnight ends on the next day, and not before', () => {
  const late = { date: '31-03-2027', startTime: '23:00 PM', endTime: '00:00 AM' };
  expect(classInstants(late)?.end).toBe(new Date(2027, 3, 1).getTime());
  expect(hasClassEnded(late, new Date(2027, 2, 31, 23, 59))).toBe(false);
  expect(hasClassEnded(late, new Date(2027, 3, 1, 0, 1))).toBe(true);
});
