import { accountDate } from '@/services/dates/accountClock';
import { formatDate } from '@/services/dates/DateUtils';
import { capitalizeWord } from '@/services/textFormats';

/** How the forms hold and show days and times. */
export const FORM_DATE = 'D MMM YYYY';
export const FORM_TIME = 'hh:mma';

export const WEEKDAYS = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];
export const NO_REPEAT = "Doesn't Repeat";

/** Both ends are kept, and sent, whichever of them is chosen. */
export type RepeatRule = {
  days: string[];
  endsAfterCount: boolean;
  /** As typed. */
  count: string;
  endDate: string;
};

export const todaysWeekday = () => formatDate(accountDate(), 'dddd').toUpperCase();

export const firstRepeatRule = (): RepeatRule => ({
  days: [todaysWeekday()],
  endsAfterCount: true,
  count: '13',
  endDate: formatDate(accountDate(), FORM_DATE),
});

export const withDayFlipped = ({ days }: RepeatRule, flipped: string) =>
  WEEKDAYS.filter((day) => days.includes(day) !== (day === flipped));

/** "Weekly on Mon,Wed(13 classes)" */
export function repeatLabel({ days, endsAfterCount, count, endDate }: RepeatRule) {
  const names = days.map((day) => capitalizeWord(day.slice(0, 3)));
  return `Weekly on ${names.join(',')}(${endsAfterCount ? `${count} classes` : `Until ${endDate}`})`;
}
