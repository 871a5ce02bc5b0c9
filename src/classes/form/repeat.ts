import { accountDate } from '@/services/dates/accountClock';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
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

/** For a class on that day. */
export const firstRepeatRule = (startDate: string): RepeatRule => ({
  days: [formatDate(parseDate(startDate, FORM_DATE), 'dddd').toUpperCase()],
  endsAfterCount: true,
  count: '13',
  endDate: startDate,
});

export const withDayFlipped = ({ days }: RepeatRule, flipped: string) =>
  WEEKDAYS.filter((day) => days.includes(day) !== (day === flipped));

export const isRuleComplete = ({ days, endsAfterCount, count }: RepeatRule) =>
  days.length > 0 && (!endsAfterCount || Number(count) > 0);

/** "Weekly on Mon,Wed(13 classes)" */
export function repeatLabel({ days, endsAfterCount, count, endDate }: RepeatRule) {
  const names = days.map((day) => capitalizeWord(day.slice(0, 3)));
  return `Weekly on ${names.join(',')}(${endsAfterCount ? `${count} classes` : `Until ${endDate}`})`;
}
