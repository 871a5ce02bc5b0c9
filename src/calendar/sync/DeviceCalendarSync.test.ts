import { fakeServer, settled, signIn } from '@test/fakeServer';
import * as phoneCalendar from '@/platform/outside/phoneCalendar';
import { changeSettings, phoneState } from '@/platform/pretend/phoneState';
import { endSession } from '@/services/session/endSession';
import { LocalDatabase } from '@/services/storage/LocalDatabase';
import { StorageUtils } from '@/services/storage/StorageUtils';
import type { CalendarEvent } from '../records/CalendarEvent';
import { checkSettings, checkSettingsSoon, initialiseCalendar } from './DeviceCalendarSync';

const server = fakeServer();

const lesson: CalendarEvent = {
  courseSessionId: 1,
  date: '17-03-2027',
  startTime: '23:00 PM',
  endTime: '00:00 AM',
  categoryName: 'Maths',
  classTitle: 'Algebra',
  studentNamelist: 'Asha',
  launchClassUrl: 'https://class.example/1',
};
const events = () => phoneState().calendarEvents;

/** Without a time the account's clock is the phone's. */
function listing(reply: unknown, currentTime?: string) {
  server.answerWith = ({ url }) => (url.includes('currentTimeAndTimezone') ? { currentTime } : reply);
}

/** Asking for access waits its turn behind the runs. */
async function sync(...classes: CalendarEvent[]) {
  listing(classes);
  checkSettings();
  await initialiseCalendar();
}

beforeEach(async () => {
  changeSettings({ calendarAllowed: true, calendars: [], calendarEvents: [] });
  await signIn();
  await StorageUtils.saveCalendarSyncOn(true);
});

test('runs that overlap make one calendar and one event for each class', async () => {
  const classes = [
    lesson,
    { ...lesson, courseSessionId: 2, classType: 'FREE_LIVE_CLASS' },
    { ...lesson, courseSessionId: 3, isGroupDemoClass: true, goupDemoCategoryName: 'Guitar' },
  ];
  listing(classes);
  checkSettings();
  await settled();
  checkSettings();
  await sync(...classes);

  const [calendar, ...others] = phoneState().calendars;
  expect(others).toEqual([]);
  expect(events().map(({ title }) => title)).toEqual([
    '[Brivolo] Maths(Algebra) with Asha',
    'Maths',
    'Demo Class - Guitar',
  ]);
  expect(events()[0]).toMatchObject({
    calendarId: calendar?.id,
    alarmMinutesBefore: 10,
    startDate: new Date(2027, 2, 17, 23).toISOString(),
    endDate: new Date(2027, 2, 18).toISOString(),
  });
});

test("a class rings by the account's clock, not by that of a phone elsewhere", async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 17, 3), advanceTimers: true });
  listing([lesson], '2027-03-16T23:30:00');
  checkSettings();
  await initialiseCalendar();
  expect(events().map(({ startDate }) => startDate)).toEqual([new Date(2027, 2, 18, 2, 30).toISOString()]);
});

test.each<[string, Partial<CalendarEvent>, boolean]>([
  ['a later start', { startTime: '23:01 PM' }, true],
  ['a new link', { launchClassUrl: 'https://class.example/2' }, true],
  ['other students', { studentNamelist: 'Ravi' }, false],
])('after %s the event is replaced: %s', async (_, change, isReplaced) => {
  await sync(lesson);
  const before = events()[0]?.id;
  await sync({ ...lesson, ...change });
  expect(events().map(({ id }) => id !== before)).toEqual([isReplaced]);
});

test('a cancelled class leaves the phone and a held one stays, unless the list is unreadable', async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 16, 9), advanceTimers: true });
  await sync(lesson, { ...lesson, courseSessionId: 2, date: '16-03-2027', classTitle: 'Held' });
  jest.setSystemTime(new Date(2027, 2, 17, 9));

  listing({ success: false });
  checkSettings();
  await initialiseCalendar();
  expect(events()).toHaveLength(2);

  await sync();
  expect(events().map(({ title }) => title)).toEqual(['[Brivolo] Maths(Held) with Asha']);
});

test('an event deleted on the phone comes back, in the calendar whose id was lost', async () => {
  await sync(lesson);
  changeSettings({ calendarEvents: [] });
  await StorageUtils.saveLocalCalendarId('');
  await sync(lesson);
  expect(events().map(({ calendarId }) => calendarId)).toEqual(phoneState().calendars.map(({ id }) => id));
  expect(events()).toHaveLength(1);
});

test('each member has a copy of their own, which a sign-out keeps and the next member leaves alone', async () => {
  const others = { ...lesson, classTitle: 'Guitar' };
  const titles = () => events().map(({ title }) => title?.match(/\((.*)\)/)?.[1]);
  await sync(lesson, { ...lesson, courseSessionId: 2, classTitle: 'Cancelled' });
  await endSession();
  await signIn(8);
  await sync(others);
  expect(titles()).toEqual(['Algebra', 'Cancelled']);

  await StorageUtils.saveCalendarSyncOn(true);
  await sync(others);
  expect(titles()).toEqual(['Algebra', 'Cancelled', 'Guitar']);
  await endSession();
  await signIn();
  await sync(lesson);
  expect(titles()).toEqual(['Algebra', 'Guitar']);
});

const forgetRows = async () => {
  const rows = (await LocalDatabase.getEventMaps()) ?? [];
  for (const { sessionId } of rows) await LocalDatabase.deleteEvent(sessionId);
  return rows;
};

test.each<[string, () => Promise<unknown>]>([
  ['a new installation', forgetRows],
  [
    'an update of a build that knew no members',
    async () => {
      for (const { sessionId, eventId } of await forgetRows())
        await LocalDatabase.saveEventMap({ sessionId: sessionId.replace(/.*:/, ''), eventId });
    },
  ],
  [
    'a full sync, which gives an iPhone new ids',
    async () =>
      changeSettings({ calendarEvents: events().map((event) => ({ ...event, id: `${event.id}+` })) }),
  ],
])('after %s each class stands there once, also a moved one, and a held one stays', async (_, forget) => {
  jest.useFakeTimers({ now: new Date(2027, 2, 16, 9), advanceTimers: true });
  const on = (date: number, courseSessionId = date) => ({
    ...lesson,
    courseSessionId,
    date: `${date}-03-2027`,
  });
  await sync(on(16), on(17), on(18), on(18, 1), on(19));
  jest.setSystemTime(new Date(2027, 2, 17, 9));
  await forget();
  const [held, , ...kept] = events();
  await sync(on(20, 17), on(18), on(18, 1), on(19));
  expect(events().map(({ startDate }) => new Date(startDate).getDate())).toEqual([16, 18, 18, 19, 20]);
  expect(events()).toEqual(expect.arrayContaining([held, ...kept]));
});

test('a month of classes is asked for within some minutes of news, and once for all of them', async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 17, 9), advanceTimers: true });
  await sync(lesson);
  const runs = () => server.requests.filter(({ url }) => !url.includes('currentTimeAndTimezone')).length;
  checkSettingsSoon();
  checkSettingsSoon();
  await jest.advanceTimersByTimeAsync(4 * 60_000);
  expect(runs()).toBe(1);
  await jest.advanceTimersByTimeAsync(60_000);
  await settled();
  expect(runs()).toBe(2);
});

test("classes go into the phone's own calendar where its account takes no new one", async () => {
  const refusal = jest.spyOn(phoneCalendar, 'createCalendar').mockRejectedValue(new Error('Refused'));
  await sync(lesson);
  refusal.mockRestore();
  expect(events().map(({ calendarId }) => calendarId)).toEqual(['personal']);
});

test('withdrawn access switches the copy off, and then nothing is asked of the server', async () => {
  changeSettings({ calendarAllowed: false });
  checkSettings();
  await settled();
  expect(await StorageUtils.getCalendarSyncOn()).toBe(false);
  changeSettings({ calendarAllowed: true });
  await sync(lesson);
  expect(server.requests).toEqual([]);
});
