import { MINUTES_OF_A_DAY, minuteText, parseClassSpan, parseSlotRange } from '@/services/dates/classTimes';
import { formatDate } from '@/services/dates/DateUtils';
import { type AvailabilityMap, SELECT_DAYS, toSlotFields, weekdaysOf } from '../records/availability';
import { SLOT_TIME, type Slot } from '../records/slotRules';

export const USUAL_DEMO_MINUTES = 50;

/** Whether the availability ends, and on which day. */
export type Validity = { expires: boolean; lastDay?: Date };

type Entries = { slots: readonly Slot[]; students: string; validity?: Validity };

export const mostStudentsFor = (tutorType: string | null | undefined) => (tutorType === 'STANDARD' ? 5 : 10);

/** The whole number at the start of what was typed; 0 when there is none. */
export const studentCountOf = (typed: string) => Math.max(Number.parseInt(typed, 10) || 0, 0);

export function slotsOf(availability: AvailabilityMap = {}): Slot[] {
  return Object.entries(availability).flatMap(([range, days]) => {
    const span = parseSlotRange(range);
    if (!span) return [];
    return {
      days: days.join(','),
      start: minuteText(span.start, SLOT_TIME),
      end: minuteText(span.end, SLOT_TIME),
    };
  });
}

/** The times of each day, in whichever rows they stand. */
export const eachDay = (slots: readonly Slot[]) =>
  slots.flatMap((slot) => weekdaysOf(slot).map((day) => `${day} ${slot.start} ${slot.end}`)).sort();

/** How many students can book a demo in one week. */
export function weeklyDemos({ slots, students }: Entries, demoMinutes: number): number {
  let demos = 0;
  for (const slot of slots) {
    const span = parseClassSpan({ startTime: slot.start, endTime: slot.end });
    // A slot that ends when it starts holds no demo.
    const minutes = span ? (span.end - span.start) % MINUTES_OF_A_DAY : 0;
    demos += weekdaysOf(slot).length * Math.floor(minutes / demoMinutes);
  }
  return demos * studentCountOf(students);
}

/** The fields that every availability form sends, or the first thing that is missing. */
export function checkAvailability({ slots, students, validity }: Entries, { acceptsZero = false } = {}) {
  const slotFields = toSlotFields(slots);
  if (!slotFields) return { problem: SELECT_DAYS };
  const numberOfStudents = studentCountOf(students);
  if (acceptsZero ? students === '' : numberOfStudents === 0)
    return { problem: 'Please enter number of students' };
  if (validity?.expires && !validity.lastDay) return { problem: 'Please select a valid until date' };

  const endDate = validity?.expires ? formatDate(validity.lastDay, 'DD/MM/YYYY') : undefined;
  return { fields: { ...slotFields, endDate, numberOfStudents } };
}
