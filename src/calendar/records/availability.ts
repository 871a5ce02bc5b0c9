import { dictionary, list, text, type ValueOf } from '@/services/network/fields';
import { NO_DAYS, type Slot } from './slotRules';

/** The English names of weekdays by time range, such as "930-1030". */
export type AvailabilityMap = ValueOf<typeof readAvailabilityMap>;

export const readAvailabilityMap = dictionary(list(text));

/** Weekly slots as a request carries them, numbered from 0. */
export type SlotFields = {
  [days: `slotDay-${number}`]: string[];
  [time: `slot${'Start' | 'End'}Time-${number}`]: string;
  totalSlots: number;
};

export const SELECT_DAYS = 'Please select days';

export const weekdaysOf = ({ days }: Pick<Slot, 'days'>) =>
  days === '' || days.includes(NO_DAYS) ? [] : days.split(',');

/** Nothing when a slot has no weekday: the form then says `SELECT_DAYS`. An absent end is not sent. */
export function toSlotFields(
  slots: readonly (Omit<Slot, 'end'> & { end?: string })[],
): SlotFields | undefined {
  if (slots.some((slot) => weekdaysOf(slot).length === 0)) return undefined;
  const fields = slots.flatMap((slot, index) => [
    [`slotDay-${index}`, weekdaysOf(slot)],
    [`slotStartTime-${index}`, slot.start],
    ...(slot.end ? [[`slotEndTime-${index}`, slot.end]] : []),
  ]);
  return { ...Object.fromEntries(fields), totalSlots: slots.length };
}
