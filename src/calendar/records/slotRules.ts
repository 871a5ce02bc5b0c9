import { clockText } from '@/services/dates/DateUtils';

export const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
export const NO_DAYS = 'Select Days';
export const SLOT_TIME = 'hh:mma';

/** `days` is "Monday,Wednesday"; the times are "09:30am". */
export type Slot = { days: string; start: string; end: string };

/** Without a start, the slot is the present hour. */
export function firstSlot({ days, start, end }: Partial<Slot>, now: Date): Slot {
  const fullHour = (hour: number) => clockText({ hour: hour % 24, minute: 0 }, SLOT_TIME);
  const given = days?.split(',').map((name) => name.trim());
  return {
    days: WEEKDAYS.filter((weekday) => given?.includes(weekday)).join(','),
    start: start || fullHour(now.getHours()),
    end: start ? end || clockText(now, SLOT_TIME) : fullHour(now.getHours() + 1),
  };
}

export function toggleWeekday(days: string, name: string): string {
  return WEEKDAYS.filter((weekday) => days.includes(weekday) !== (weekday === name)).join(',');
}
