import { fakeServer, signIn } from '@test/fakeServer';
import { movePhoneTo } from '@test/phoneZone';
import { knowAccountZone } from '../account/api';
import { hearTime } from '../clock';
import { accountDate, accountText, instantAt, instantOf, secondsUntil, setAccountZone } from './accountClock';
import { classInstants } from './classTimes';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const server = fakeServer();

/** "2027-03-01T15:30:00": what a clock there shows. */
const wallTime = (timeZone: string, instant = Date.now()) =>
  new Date(instant).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T');

// In America, Europe and Australia, each forth and back.
const CHANGES_OF_CLOCKS = ['03-14', '11-07', '03-28', '10-31', '10-03', '04-04'];
const PHONES = ['America/New_York', 'Europe/London', 'Australia/Sydney', 'Asia/Kolkata'];

test.each(PHONES.flatMap((phone) => [...PHONES, 'Asia/Dubai'].map((account) => [phone, account] as const)))(
  'on a phone in %s a class of an account in %s starts when it does, whenever clocks are changed',
  (phone, account) => {
    movePhoneTo(phone);
    const isAheadKnown = phone === account || account.startsWith('Asia');
    const starts = CHANGES_OF_CLOCKS.flatMap((day) => {
      const change = Date.parse(`2027-${day}T05:00:00Z`);
      return [-30, -18, -6, 0, 6, 18, 30].flatMap((hours) => {
        const now = change + hours * HOUR;
        setAccountZone(wallTime(account, now), now);
        return [4 * MINUTE, isAheadKnown ? 30 * 24 * HOUR : 0].map((later) => {
          const [date = '', startTime] = wallTime(account, now + later).split('T');
          const event = { date: date.split('-').reverse().join('-'), startTime, endTime: '23:59' };
          return { isAt: classInstants(event)?.start, shouldBeAt: now + later };
        });
      });
    });
    expect(starts.filter(({ isAt, shouldBeAt }) => isAt !== shouldBeAt)).toEqual([]);
  },
);

// On the phone, wherever the tests run.
const tenInTheMorning = new Date(2027, 2, 1, 10).getTime();
const [, phoneZone] = new Date(tenInTheMorning)
  .toLocaleDateString('en-US', { timeZoneName: 'long' })
  .split(', ');

test.each([
  ['whose clock is wrong', '2027-03-01T10:08:00', ''],
  ["whose clock is wrong, in the account's zone", '2027-03-01T10:14:00', phoneZone],
  ['whose day is wrong', '2027-02-01T10:00:00', ''],
  ['that is told no time', undefined, ''],
])('a phone %s keeps its own zone', (_, accountTime, name) => {
  jest.useFakeTimers({ now: tenInTheMorning });
  setAccountZone(accountTime, tenInTheMorning, name);
  expect(accountDate()).toEqual(new Date(tenInTheMorning));
});

test('"Australian Eastern Standard Time" is not "Eastern Standard Time"', () => {
  movePhoneTo('Australia/Brisbane');
  setAccountZone(wallTime('America/New_York', tenInTheMorning), tenInTheMorning, 'Eastern Standard Time');
  expect(accountText(tenInTheMorning, 'HH:mm')).toBe(
    wallTime('America/New_York', tenInTheMorning).slice(11, 16),
  );
});

test.each(['2027-03-02T03:00:00', 'Mar 2, 2027 3:00:00 AM'])(
  "told %s, an instant is shown by the account's clock, and a time that this clock wrote as it stands",
  (accountTime) => {
    jest.useFakeTimers({ now: tenInTheMorning });
    setAccountZone(accountTime, tenInTheMorning);
    const threeAtNight = new Date(2027, 2, 2, 3);
    expect(accountDate()).toEqual(threeAtNight);
    expect(accountDate(new Date(tenInTheMorning).toISOString())).toEqual(threeAtNight);
    expect(accountDate('2027-03-02T03:00:00')).toEqual(threeAtNight);
    const days = [tenInTheMorning, '2027-03-02T00:00:00', '2027-03-02', undefined];
    expect(days.map((time) => accountText(time, 'D MMM'))).toEqual(['2 Mar', '2 Mar', '2 Mar', '']);
    expect(instantAt(threeAtNight, 3 * 60)).toBe(tenInTheMorning);
    expect(instantOf('2027-03-02T03:00:00')).toEqual(new Date(tenInTheMorning));
    expect(instantOf('2027-03-02T03:00:59')).toEqual(new Date(tenInTheMorning + 59_000));
    expect(instantOf(tenInTheMorning)).toEqual(new Date(tenInTheMorning));
    expect(instantOf(new Date(tenInTheMorning).toISOString())).toEqual(new Date(tenInTheMorning));
    expect(secondsUntil('2027-03-02T03:00:59')).toBe(59);
  },
);

test("an app that stays open follows a change of the account's clocks by one request a day", async () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-12T12:00:00-05:00') });
  movePhoneTo('Asia/Kolkata');
  await signIn();
  server.answerWith = () => ({ currentTime: wallTime('America/New_York') });
  const shown: string[] = [];
  for (let hour = 0; hour < 72; hour += 1) {
    await knowAccountZone();
    if (hour % 24 === 0) shown.push(accountText(Date.now(), 'D MMM HH:mm'));
    jest.setSystemTime(Date.now() + HOUR);
  }
  expect(shown).toEqual(['12 Mar 12:00', '13 Mar 12:00', '14 Mar 13:00']);
  expect(server.requests).toHaveLength(4);
});

test("the zone is right though the phone has slept, or its clock was set, while the server's answer was on its way", async () => {
  for (const minutes of [12, -180]) {
    jest.useFakeTimers({ now: Date.parse('2027-03-12T12:00:00-05:00') });
    movePhoneTo('Asia/Kolkata');
    await signIn();
    const asking = knowAccountZone();
    const request = await server.request(server.requests.length);
    const now = Date.now();
    jest.setSystemTime(now + minutes * MINUTE);
    // Told by the answer's header.
    hearTime(new Date(now).toUTCString());
    request.answer({ currentTime: wallTime('America/New_York', now) });
    await asking;
    expect(accountText(now, 'HH:mm')).toBe('12:00');
    hearTime(new Date().toUTCString());
  }
});
