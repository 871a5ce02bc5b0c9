import type { CalendarEvent } from '../records/CalendarEvent';
import { eventLines } from './boxLines';
import {
  generateWeekViewCoordinatesForAvailableEvent,
  generateWeekViewCoordinatesForClassEvent,
} from './CalendarUtil';
import { inColumns } from './inColumns';

const at = (hour: number, minute = 0) => new Date(2027, 2, 17, hour, minute);
const session = (fields: Partial<CalendarEvent>): CalendarEvent => ({
  courseSessionId: 1,
  date: '17-03-2027',
  startTime: '09:00 AM',
  endTime: '10:30 AM',
  categoryName: 'Maths',
  ...fields,
});
const boxOf = (fields: Partial<CalendarEvent>, now = at(8)) =>
  generateWeekViewCoordinatesForClassEvent(session(fields), now);

test.each([
  ['09:00 AM', '10:30 AM', 550, 90],
  ['17:45 PM', '18:00 PM', 1075, 15],
  ['23:00 PM', '00:00 AM', 1390, 60],
  ['23:55 PM', '01:00 AM', 1445, 25],
])('a class from %s to %s lies at %d and is %d high', (startTime, endTime, top, height) => {
  expect(boxOf({ startTime, endTime })).toMatchObject({ top, height, isPast: false });
});

test('of classes at one time a demo stands first', () => {
  const events = [session({}), session({ trailClass: true }), session({ startTime: '08:30 AM' })];
  expect(inColumns(events).map(({ place }) => place)).toEqual([2, 1, 0]);
});

test('classes that overlap stand side by side, and one that follows them has the whole width', () => {
  const times = ['10:00-11:00', '09:00-10:30', '10:30-12:00', '10:00-10:15', '12:00-13:00'];
  const events = times.map((time) => {
    const [startTime, endTime] = time.split('-');
    return session({ startTime, endTime });
  });
  expect(inColumns(events).map(({ place, count }) => `${place + 1} of ${count}`)).toEqual([
    '2 of 3',
    '1 of 3',
    '1 of 3',
    '3 of 3',
    '1 of 1',
  ]);
});

test.each<[Partial<CalendarEvent>, Date, string]>([
  [{ trailClass: true, attendeeCount: 1 }, at(10, 29), '#F8a37f'],
  [{ trailClass: true, attendeeCount: 1 }, at(10, 31), '#Ffceb9'],
  [{ isGroupDemoClass: true, attendeeCount: 0 }, at(8), '#36c5f5'],
  [{ isGroupDemoClass: true, unlimitedClassEnabled: true }, at(8), '#FFde4f'],
  [{ isGroupDemoClass: true, unlimitedClassEnabled: true, classType: 'FREE_LIVE_CLASS' }, at(8), '#4ab5fd'],
  [{ trailClass: true, isStudentEvent: true }, at(11), '#CCC'],
])('the colour of %j at %s', (fields, now, color) => {
  expect(boxOf(fields, now)?.color).toBe(color);
});

test('a free slot is past only once it has ended', () => {
  const box = (now: Date) => generateWeekViewCoordinatesForAvailableEvent('1800-1900', at(0), now);
  expect(box(at(18, 30))).toMatchObject({ top: 1090, height: 60, isPast: false });
  expect(box(at(19, 1))?.isPast).toBe(true);
});

const TIMES = '9:00am - 10:30am';
const member = { courseName: 'Algebra' };
const group = {
  isGroupDemoClass: true,
  goupDemoCategoryName: 'Guitar',
  attendeeCount: 2,
  maxAttendeeCount: 5,
};

test.each<[Partial<CalendarEvent>, string[]]>([
  [{ classType: 'FREE_LIVE_CLASS', ...group }, ['Maths', '2 students', TIMES]],
  [{ ...group, classDuration: 30 }, ['Demo Class - Guitar', TIMES, '2 of 5 students']],
  [
    { ...group, unlimitedClassEnabled: true, maxStudentCountForUnlimitedClass: 9 },
    ['Demo Class - Guitar', '2 of 9 students', TIMES],
  ],
  [
    { batchAttendees: { 'Maths A': [member, member, member], 'Maths B': [member] }, attendeeCount: 2 },
    ['Algebra', TIMES, 'Maths A (3 Students),Maths B (1 Student) + 2 Students'],
  ],
  [{ trailClass: true, attendeeCount: 0, batchAttendees: {} }, ['1-1 Demo Class', 'Maths', TIMES]],
  [
    { trailClass: true, attendeeCount: 1, studentNamelist: 'Asha' },
    ['Maths', '1-1 Demo Class', 'Asha', TIMES],
  ],
])('the box of %j', (fields, texts) => {
  const lines = eventLines(session(fields), { start: 540, end: 630 });
  expect(lines.flatMap(({ text, aside }) => (aside ? [text, aside] : text))).toEqual(texts);
});
