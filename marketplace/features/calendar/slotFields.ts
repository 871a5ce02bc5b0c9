import moment from 'moment';
import type { Params } from '../../core/params';

/** `days` are "Monday" to "Sunday"; the times are minutes after midnight, and an end lies after its start. */
export type WeeklySlot = { days: string[]; start: number; end: number };

const WEEKDAYS = moment.weekdays();
export const MINUTES_OF_A_DAY = 1440;
const MOST_SLOTS = 100;

/** The numbered slots of a request; absent when one is unreadable. Without `minutes`, each needs its end. */
export function readSlots(params: Params, minutes?: number): WeeklySlot[] | undefined {
  const total = params.number('totalSlots', 0);
  if (total < 1 || total > MOST_SLOTS) return undefined;

  const slots: WeeklySlot[] = [];
  for (let index = 0; index < total; index++) {
    const days = params.json<unknown>(`slotDay-${index}`);
    const start = minuteOf(params.text(`slotStartTime-${index}`));
    if (start === undefined || !areWeekdays(days)) return undefined;
    const end = minutes ? start + minutes : minuteOf(params.text(`slotEndTime-${index}`));
    if (end === undefined) return undefined;
    slots.push({ days, start, end: end > start ? end : end + MINUTES_OF_A_DAY });
  }
  return slots;
}

const areWeekdays = (days: unknown): days is string[] =>
  Array.isArray(days) && days.length > 0 && days.every((day) => WEEKDAYS.includes(day));

function minuteOf(text: string) {
  const time = moment.utc(text.toLowerCase(), 'hh:mma', true);
  return time.isValid() ? time.hour() * 60 + time.minute() : undefined;
}
