import { fakeServer, settled, signIn } from '@test/fakeServer';
import { formatDate } from '@/services/dates/DateUtils';
import { openFromOutside } from '@/services/navigation/openFromOutside';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import { announcement } from './announcement';

jest.mock('@/services/navigation/openFromOutside');

const server = fakeServer();
const at = (courseSessionId: number, startTime: string, endTime: string) => [
  { courseSessionId, startTime, endTime },
];
const liveClassData = {
  late: at(3, '05:30pm', '06:00pm'),
  next: at(2, '04:30pm', '05:30pm'),
  over: at(1, '09:00am', '10:00am'),
};

const checks = () => server.requests.filter(({ url }) => url.includes('liveClassAttendeeDetails'));

async function pass(minutes: number) {
  await jest.advanceTimersByTimeAsync(minutes * 60_000);
  await settled();
  return announcement.getState().shown?.courseSessionId;
}

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2031, 2, 4, 16, 20) });
  await signIn();
  server.answerWith = () => ({ liveClassData });
});

test.each([
  ["in the account's zone", 0],
  ['fourteen hours behind it', 14],
])('on a phone %s each class is announced five minutes ahead, by one timer', async (_, hours) => {
  jest.setSystemTime(new Date(2031, 2, 4, 16 - hours, 20));
  server.answerWith = () => ({
    liveClassData,
    currentTime: formatDate(Date.now() + hours * 3_600_000, 'YYYY-MM-DDTHH:mm:ss'),
  });
  await Promise.all([announcement.check(), announcement.check()]);
  expect([await pass(4), await pass(1), await pass(59), await pass(1)]).toEqual([undefined, 2, 2, 3]);
  expect(checks()).toHaveLength(3);
  expect(await pass(23 * 60)).toBe(2);
});

test("a class is announced, and stays so, when another phone changes the account's zone", async () => {
  const zoned = (hours: number, startTime: string, endTime: string) => () => ({
    liveClassData: { next: at(2, startTime, endTime) },
    currentTime: formatDate(Date.now() + hours * 3_600_000, 'YYYY-MM-DDTHH:mm:ss'),
  });
  server.answerWith = zoned(0, '04:30pm', '05:30pm');
  await announcement.check();
  server.answerWith = zoned(-5, '11:30am', '12:30pm');
  await pass(1);
  await announcement.catchUp();
  expect(await pass(4)).toBe(2);
  server.answerWith = zoned(-8, '08:30am', '09:30am');
  for (const look of [announcement.catchUp, () => announcement.check()]) {
    await pass(1);
    await look();
    expect(await pass(0)).toBe(2);
  }
});

test('after a lost answer the classes are asked for again soon', async () => {
  server.answerWith = () => ({});
  await expect(announcement.check()).rejects.toThrow();
  server.answerWith = () => ({ liveClassData });
  expect([await pass(1), await pass(4)]).toEqual([undefined, 2]);
});

test('a class that runs over midnight stays announced until its end', async () => {
  const tonight = { late: at(4, '11:50pm', '12:30am') };
  jest.setSystemTime(new Date(2031, 2, 4, 23, 40));
  server.answerWith = () => ({ liveClassData: new Date().getDate() === 4 ? tonight : {} });
  await announcement.check();
  expect([await pass(5), await pass(20), await pass(20)]).toEqual([4, 4, 4]);
  await announcement.check();
  expect(await pass(0)).toBe(4);
  await pass(20);
  await announcement.check();
  expect(await pass(0)).toBeUndefined();
});

test('a pressed notification opens a class that is not near, and no check outlasts the session', async () => {
  await announcement.check(true);
  expect(openFromOutside).toHaveBeenCalledWith(
    'NewClassScheduleEditModal',
    expect.objectContaining({ courseSessionId: 2, startTime: '16:30 PM' }),
  );
  raiseSessionNumber();
  expect(await pass(10)).toBeUndefined();
  expect(checks()).toHaveLength(1);
});

test('news brings no closed class back, and takes none away that was announced again', async () => {
  jest.setSystemTime(new Date(2031, 2, 4, 16, 26));
  await announcement.check();
  announcement.hide();
  await announcement.catchUp();
  expect(await pass(0)).toBeUndefined();
  await announcement.check();
  await announcement.catchUp();
  expect(await pass(0)).toBe(2);
});
