import { correctAvailabilityData } from '../page/correctAvailabilityData';
import { weekTitle } from './weeks';

test.each([
  [new Date(2027, 2, 17), 'Mar 2027'],
  [new Date(2027, 3, 4), 'Mar\u00a0–\u00a0Apr 2027'],
  [new Date(2026, 11, 28), 'Dec, 2026\u00a0–\u00a0Jan, 2027'],
])('the week of %s is titled %s', (day, title) => {
  expect(weekTitle(day)).toBe(title);
});

test('a Monday behind other days is not shown in this week', () => {
  expect(
    correctAvailabilityData({ '900-1000': ['Sunday', 'Monday'], '1400-1500': ['Monday', 'Tuesday'] }),
  ).toEqual({
    '900-1000': ['Sunday'],
    '1400-1500': ['Monday', 'Tuesday'],
  });
});
