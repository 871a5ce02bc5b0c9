import { atMinute, type DaySpan, minuteText, parseClassSpan } from '@/services/dates/classTimes';
import type { CalendarEvent } from '../records/CalendarEvent';
import { classDate, weekdayNameOf } from '../week/weeks';

/** The minutes by which the selector may stick out of a class, or into the first of the day. */
const TOLERANCE = 5;
const IN_THE_PAST = 'Select a future Date & Time';
const STUDENT_IS_BUSY = 'Student is busy';

type BusyTime = DaySpan & { event: CalendarEvent };

export type Fit = {
  matches: boolean;
  /** What would be booked: the selector's own minutes, or those of the class that the student joins. */
  span: DaySpan;
  /** The class within which the selector lies. */
  event?: CalendarEvent;
  reason?: string;
};

/** The times are "hh:mma", the date "DD-MM-YYYY", the day "Monday". `sessionId` is the class to join. */
export type SelectedSlot = {
  startTime: string;
  endTime: string;
  date: string;
  day: string;
  sessionId?: number;
};

/** Those of that day, the earliest first. */
export function busyTimesOn(day: Date, events: readonly CalendarEvent[]): BusyTime[] {
  const date = classDate(day);
  return events
    .flatMap((event) => {
      const span = event.date === date && parseClassSpan(event);
      return span ? { ...span, event } : [];
    })
    .sort((one, other) => one.start - other.start);
}

type Surroundings = { day: Date; now: Date; busyTimes: readonly BusyTime[]; topicId: number | undefined };

/** Whether a demo can be booked at the selector: in a gap, or by joining the class there. */
export function fitAt(span: DaySpan, surroundings: Surroundings): Fit {
  const { day, now, busyTimes } = surroundings;
  if (atMinute(day, span.start) <= now) return { matches: false, span, reason: IN_THE_PAST };

  const [first] = busyTimes;
  const isLaterDay = now < day;
  const opensTheDay = isLaterDay && first && span.start < first.start && span.end <= first.start + TOLERANCE;
  const isInGap = busyTimes.every(({ start, end }) => span.start > end || span.end < start);
  if (opensTheDay || isInGap) return { matches: true, span };

  const allAround = busyTimes.filter(
    ({ start, end }) => span.start >= start - TOLERANCE && span.end <= end + TOLERANCE,
  );
  // An institute holds several classes at a time, and only one may be the student's subject.
  const around = allAround.find(({ event }) => event.topicId === surroundings.topicId) ?? allAround[0];
  return around ? fitWithin(around, span, surroundings) : { matches: false, span };
}

function fitWithin(
  { event, ...held }: BusyTime,
  span: DaySpan,
  { day, now, busyTimes, topicId }: Surroundings,
): Fit {
  if (event.isStudentEvent) return { matches: false, span, reason: STUDENT_IS_BUSY };
  if (event.isGroupDemoClass && event.topicId !== topicId) {
    return { matches: false, span, event, reason: 'Demo class for a different category' };
  }
  // The student joins the whole class, and not only the part under the selector.
  if (atMinute(day, held.start) <= now) return { matches: false, span, reason: IN_THE_PAST };
  if (busyTimes.some((busy) => busy.event.isStudentEvent && busy.start < held.end && busy.end > held.start)) {
    return { matches: false, span, reason: STUDENT_IS_BUSY };
  }
  return { matches: true, span: held, event };
}

export function selectedSlotOf({ span, event }: Fit, day: Date): SelectedSlot {
  return {
    startTime: minuteText(span.start, 'hh:mma'),
    endTime: minuteText(span.end, 'hh:mma'),
    date: classDate(day),
    day: weekdayNameOf(day),
    sessionId: event?.courseSessionId,
  };
}
