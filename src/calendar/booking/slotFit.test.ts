import { parseClassTime } from '@/services/dates/classTimes';
import type { CalendarEvent } from '../records/CalendarEvent';
import { daysForSlots, daysFrom, turnedBy } from './pickerDays';
import { busyTimesOn, fitAt, selectedSlotOf } from './slotFit';

const march = (day: number, hour = 0, minute = 0) => new Date(2027, 2, day, hour, minute);
const WEDNESDAY = march(17);
const TOPIC = 7;
const FUTURE = 'Select a future Date & Time';
const BUSY = 'Student is busy';

function entry(times: string, fields: Partial<CalendarEvent> = {}): CalendarEvent {
  const [startTime = '', endTime = ''] = times.split('-');
  return { courseSessionId: 1, date: '17-03-2027', startTime, endTime, ...fields };
}
const student = (times: string) => entry(times, { isStudentEvent: true });
const groupDemo = (times: string, topicId: number) => entry(times, { isGroupDemoClass: true, topicId });

function fit(time: string, events: CalendarEvent[], now = march(16, 20)) {
  const start = parseClassTime(time) ?? Number.NaN;
  return fitAt(
    { start, end: start + 50 },
    { day: WEDNESDAY, now, busyTimes: busyTimesOn(WEDNESDAY, events), topicId: TOPIC },
  );
}

function verdict(...given: Parameters<typeof fit>) {
  const { matches, event, reason } = fit(...given);
  return matches ? (event ? 'joins' : 'free') : (reason ?? 'collides');
}

const TWO_CLASSES = [entry('14:00-15:00'), entry('10:00-11:00')];

test.each<[string, string, CalendarEvent[]]>([
  ['00:00', 'free', []],
  ['09:15', 'free', TWO_CLASSES],
  ['09:16', 'collides', TWO_CLASSES],
  ['09:55', 'joins', TWO_CLASSES],
  ['10:15', 'joins', TWO_CLASSES],
  ['10:16', 'collides', TWO_CLASSES],
  ['11:00', 'collides', TWO_CLASSES],
  ['11:01', 'free', TWO_CLASSES],
  ['13:09', 'free', TWO_CLASSES],
  ['13:10', 'collides', TWO_CLASSES],
  ['15:01', 'free', TWO_CLASSES],
  ['10:00', 'free', [entry('10:00-11:00', { date: '18-03-2027' })]],
  ['10:00', 'joins', [groupDemo('10:00-10:50', TOPIC)]],
  ['10:00', 'Demo class for a different category', [groupDemo('10:00-10:50', 8)]],
  ['10:00', 'joins', [groupDemo('10:00-10:50', 8), groupDemo('10:00-10:50', TOPIC)]],
  ['11:00', BUSY, [entry('10:00-10:30'), student('09:00-12:00')]],
  ['11:30', 'collides', [entry('10:00-10:30'), student('09:00-12:00')]],
  ['10:00', BUSY, [entry('10:00-12:00'), student('11:30-13:00')]],
  ['22:30', 'collides', [entry('08:00-09:00'), entry('23:00-00:00')]],
  ['23:05', 'joins', [entry('23:00-00:00')]],
])('on a later day a demo at %s is "%s"', (time, expected, events) => {
  expect(verdict(time, events)).toBe(expected);
});

test.each<[string, string, CalendarEvent[]]>([
  ['09:00', FUTURE, []],
  ['10:20', FUTURE, []],
  ['10:21', 'free', [entry('08:00-09:00')]],
  ['10:30', FUTURE, [entry('10:00-12:00')]],
  ['11:09', 'free', [entry('12:00-13:00')]],
  ['11:10', 'collides', [entry('12:00-13:00')]],
])('today at 10:20 a demo at %s is "%s"', (time, expected, events) => {
  expect(verdict(time, events, march(17, 10, 20))).toBe(expected);
});

test('nothing fits on a day that midnight has ended', () => {
  expect(verdict('23:00', [], march(18, 0, 1))).toBe(FUTURE);
});

test("a joined class is booked with its own times, and a gap with the selector's", () => {
  const day = { date: '17-03-2027', day: 'Wednesday' };
  expect(selectedSlotOf(fit('10:05', TWO_CLASSES), WEDNESDAY)).toEqual({
    ...day,
    startTime: '10:00am',
    endTime: '11:00am',
    sessionId: 1,
  });
  expect(selectedSlotOf(fit('23:10', TWO_CLASSES), WEDNESDAY)).toEqual({
    ...day,
    startTime: '11:10pm',
    endTime: '12:00am',
  });
});

describe('the highlighted day', () => {
  const now = march(17, 10);

  test.each<[Record<string, unknown[]>, number, number]>([
    [{ '15-03-2027': [1], '17-03-2027': [], '19-03-2027': [1] }, 19, 15],
    [{ '23-03-2027': [1] }, 17, 15],
    [{}, 24, 22],
  ])('with the slots %j is the %dth', (slotList, day, firstMonday) => {
    expect(daysForSlots({ slotData: { showSlots: true, slotList } }, now)).toEqual({
      day: march(day),
      firstMonday: march(firstMonday),
    });
  });

  test('stays within four weeks, and never goes before today', () => {
    const on = (day: number) => ({ ...daysFrom(now), day: march(day) });
    expect(turnedBy(-1, on(21), now)).toBeUndefined();
    expect(turnedBy(-1, on(22), now)).toEqual(on(17));
    expect(turnedBy(1, on(35), now)).toEqual(on(42));
    expect(turnedBy(1, on(36), now)).toBeUndefined();
  });
});
