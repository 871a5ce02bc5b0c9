import { hoursText, namesSummary, nextPaymentOf, progressOf } from './studentTexts';

test.each([
  [undefined, 10, '', 0],
  [0, undefined, '0 hour completed', 0],
  [1, 0, '1 hour completed', 0],
  [1.5, 0, '1.5 hours completed', 0],
  [3, 8, '3 of 8 hours completed', 38],
  [29, 200, '29 of 200 hours completed', 15],
  [12, 10, '12 of 10 hours completed', 120],
])('%p hours of %p paid', (completed, paid, text, progress) => {
  expect([hoursText(completed, paid), progressOf(completed, paid)]).toEqual([text, progress]);
});

test.each([
  ['2027-03-04', 'Next Payment was due on 4 Mar 2027'],
  ['2027-03-05', 'Next Payment is due on 5 Mar 2027'],
  ['2027-03-05T00:00:00', 'Next Payment is due on 5 Mar 2027'],
  ['soon', undefined],
])('late in the evening of 5 March, a payment due %p', (due, text) => {
  expect(nextPaymentOf(due, new Date(2027, 2, 5, 23, 59).getTime())?.text).toBe(text);
});

test('a group names two members and counts the others', () => {
  const summaries = ['', 'A', 'AB', 'ABCDE'].map((names) => namesSummary([...names]));
  expect(summaries).toEqual(['', 'A', 'A, B', 'A, B + 3']);
});
