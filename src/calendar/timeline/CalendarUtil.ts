import {
  atMinute,
  type DaySpan,
  hasClassEnded,
  MINUTES_OF_A_DAY,
  parseClassSpan,
  parseSlotRange,
} from '@/services/dates/classTimes';
import { Palette, Theme } from '@/theme';
import { type CalendarEvent, isMasterClass } from '../records/CalendarEvent';

// One minute is one point high.

/** The room above midnight, for half of the first hour's label. */
export const TOP_MARGIN = 10;
/** The room below the last hour. */
export const BOTTOM_MARGIN = 20;

export const DAY_HEIGHT = TOP_MARGIN + MINUTES_OF_A_DAY + BOTTOM_MARGIN;

export type Box = { span: DaySpan; top: number; height: number; color: string; isPast: boolean };

const COLORS = {
  bookedDemo: { upcoming: Theme.TRIAL_CLASS_UPCOMING, past: Theme.TRIAL_CLASS_PAST },
  openDemo: { upcoming: Theme.TRIAL_SLOT_UPCOMING, past: Theme.TRIAL_SLOT_PAST },
  ordinaryClass: { upcoming: Theme.EVENT_UPCOMING, past: Theme.EVENT_PAST },
  masterClass: { upcoming: Theme.MASTER_CLASS_UPCOMING, past: Theme.MASTER_CLASS_PAST },
  availability: { upcoming: Theme.AVAILABLE_EVENT_UPCOMING, past: Theme.AVAILABLE_EVENT_PAST },
  studentBusy: { upcoming: Palette.paleGrey, past: Palette.paleGrey },
};

export const minuteOfDay = (time: Date) => time.getHours() * 60 + time.getMinutes();

export const topOf = (minute: number) => minute + TOP_MARGIN;

/** Nothing for a class whose times cannot be read. */
export function generateWeekViewCoordinatesForClassEvent(event: CalendarEvent, now: Date): Box | undefined {
  const span = parseClassSpan(event);
  return span && boxOf(span, kindOf(event), hasClassEnded(event, now));
}

export function generateWeekViewCoordinatesForAvailableEvent(
  timeString: string,
  day: Date,
  now: Date,
): Box | undefined {
  const span = parseSlotRange(timeString);
  return span && boxOf(span, 'availability', atMinute(day, span.end) < now);
}

/** What runs past midnight is cut off at the foot, so that a class from 23:55 on can still be read and pressed. */
function boxOf(span: DaySpan, kind: keyof typeof COLORS, isPast: boolean): Box {
  const height = Math.min(span.end, MINUTES_OF_A_DAY + BOTTOM_MARGIN) - span.start;
  return { span, top: topOf(span.start), height, color: COLORS[kind][isPast ? 'past' : 'upcoming'], isPast };
}

function kindOf(event: CalendarEvent): keyof typeof COLORS {
  if (isMasterClass(event)) return 'masterClass';
  if (event.unlimitedClassEnabled) return 'ordinaryClass';
  if (event.isStudentEvent) return 'studentBusy';
  if (event.isGroupDemoClass || event.trailClass) return event.attendeeCount ? 'bookedDemo' : 'openDemo';
  return 'ordinaryClass';
}
