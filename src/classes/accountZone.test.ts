import { minutesAheadOfPhone } from './accountZone';

test.each([
  ['a zone ahead, in a reply that took a while', '2027-03-01T20:29:40', 630],
  ['a zone behind', '2027-02-28T23:30:00', -630],
  ['a phone whose clock is wrong', '2027-03-01T10:08:00', 0],
  ['a time of another day', '2027-02-01T10:00:00', 0],
  ['no time', undefined, 0],
])('the gap for %s', (_, accountTime, minutes) => {
  jest.useFakeTimers({ now: new Date(2027, 2, 1, 10) });
  expect(minutesAheadOfPhone(accountTime)).toBe(minutes);
});
