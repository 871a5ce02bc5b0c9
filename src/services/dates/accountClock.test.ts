import { accountDate, accountText, instantAt, minutesAheadOfPhone, setAccountZone } from './accountClock';

// On the phone, wherever the tests run.
const tenInTheMorning = new Date(2027, 2, 1, 10).getTime();

test.each([
  ['a zone ahead, in a reply that took a while to make', '2027-03-01T20:29:40', 630],
  ['a zone behind', '2027-02-28T23:30:00', -630],
  ['a phone whose clock is wrong', '2027-03-01T10:08:00', 0],
  ['a time of another day', '2027-02-01T10:00:00', 0],
  ['no time', undefined, 0],
])('the gap for %s', (_, accountTime, minutes) =>
  expect(minutesAheadOfPhone(accountTime, tenInTheMorning)).toBe(minutes),
);

test("an instant is shown by the account's clock, and a time that this clock wrote as it stands", () => {
  jest.useFakeTimers({ now: tenInTheMorning });
  setAccountZone('2027-03-02T03:00:00', tenInTheMorning);
  const threeAtNight = new Date(2027, 2, 2, 3);
  expect(accountDate()).toEqual(threeAtNight);
  expect(accountDate(new Date(tenInTheMorning).toISOString())).toEqual(threeAtNight);
  expect(accountDate('2027-03-02T03:00:00')).toEqual(threeAtNight);
  const days = [tenInTheMorning, '2027-03-02T00:00:00', '2027-03-02', undefined];
  expect(days.map((time) => accountText(time, 'D MMM'))).toEqual(['2 Mar', '2 Mar', '2 Mar', '']);
  expect(instantAt(threeAtNight, 3 * 60)).toBe(tenInTheMorning);
});

test("a phone in the account's zone whose clock is wrong shows what an instant is there", () => {
  jest.useFakeTimers({ now: tenInTheMorning });
  const [, name] = new Date().toLocaleDateString('en-US', { timeZoneName: 'long' }).split(', ');
  setAccountZone('2027-03-01T10:14:00', tenInTheMorning, name);
  expect(accountDate()).toEqual(new Date(tenInTheMorning));
});
