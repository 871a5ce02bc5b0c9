import { classDate, daysAfter, mondayOf, startOfDay, weekOf } from '../week/weeks';
import type { DemoSlotReply } from './api';

const WEEKS = 4;

/** The highlighted day, and the Monday of the first week that can be reached. */
export type PickerDays = { day: Date; firstMonday: Date };

export const daysFrom = (day: Date): PickerDays => ({ day: startOfDay(day), firstMonday: mondayOf(day) });

/** Where the picker stands once it knows the provider's slots; nothing when they change nothing. */
export function daysForSlots({ slotData }: DemoSlotReply, now: Date): PickerDays | undefined {
  if (!slotData?.showSlots) return undefined;
  const today = startOfDay(now);
  const slots = slotData.slotList ?? {};
  if (Object.keys(slots).length === 0) return daysFrom(daysAfter(today, 7));
  return daysFrom(weekOf(today).find((day) => day >= today && slots[classDate(day)]?.length) ?? today);
}

/** The same weekday a week later or earlier, but never before today. Nothing beyond the four weeks. */
export function turnedBy(weeks: 1 | -1, { day, firstMonday }: PickerDays, now: Date): PickerDays | undefined {
  const target = daysAfter(day, 7 * weeks);
  if (target < firstMonday || target >= daysAfter(firstMonday, 7 * WEEKS)) return undefined;
  return { day: target < now ? startOfDay(now) : target, firstMonday };
}
