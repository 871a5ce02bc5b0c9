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
  /** The day of the class for which they were chosen. */
  startDate: string;
  endsAfterCount: boolean;
  /** As typed. */
  count: string;
  endDate: string;
};

const weekdayOf = (day: Date | undefined) => formatDate(day, 'dddd').toUpperCase();

const weekdayOn = (date: string) => weekdayOf(parseDate(date, FORM_DATE));

export const todaysWeekday = () => weekdayOf(accountDate());

/** For a class on that day. */
export const firstRepeatRule = (startDate: string): RepeatRule => ({
  days: [weekdayOn(startDate)],
  startDate,
  endsAfterCount: true,
  count: '13',
  endDate: startDate,
});

export const withDayFlipped = ({ days }: RepeatRule, flipped: string) =>
  WEEKDAYS.filter((day) => days.includes(day) !== (day === flipped));

/** Where the class moves to a day on which its series does not run, that weekday takes the place of the old one. */
export function ruleMovedTo(startDate: string, rule: RepeatRule): RepeatRule {
  const [from, to] = [weekdayOn(rule.startDate), weekdayOn(startDate)];
  const runsOn = (day: string) => rule.days.includes(day);
  const days = WEEKDAYS.filter((day) => (day === to ? runsOn(from) : day !== from && runsOn(day)));
  return { ...rule, startDate, days: runsOn(to) ? rule.days : days };
}

/** By another clock the class and the last day of its series may be on other dates: then all its weekdays go along. */
export function ruleByOtherClock(rule: RepeatRule, startDate: string, endDate: string): RepeatRule {
  const [from, to] = [weekdayOn(rule.startDate), weekdayOn(startDate)];
  // They may be those by this clock still, if it was the account's when they were saved.
  if (rule.days.includes(to) && !rule.days.includes(from)) return { ...rule, startDate, endDate };
  const later = WEEKDAYS.indexOf(to) - WEEKDAYS.indexOf(from);
  const days = WEEKDAYS.filter((_, place) => rule.days.includes(WEEKDAYS.at((place - later) % 7) ?? ''));
  return { ...rule, startDate, endDate, days };
}

/** A series begins on the first of its weekdays. */
export function firstDayOf({ days }: RepeatRule, start: Date) {
  const week = WEEKDAYS.map(
    (_, later) => new Date(start.getFullYear(), start.getMonth(), start.getDate() + later),
  );
  return week.find((day) => days.includes(weekdayOf(day)));
}

export const isRuleComplete = ({ days, endsAfterCount, count }: RepeatRule) =>
  days.length > 0 && (!endsAfterCount || Number(count) > 0);

/** "Weekly on Mon,Wed(13 classes)" */
export function repeatLabel({ days, endsAfterCount, count, endDate }: RepeatRule) {
  const names = days.map((day) => capitalizeWord(day.slice(0, 3)));
  return `Weekly on ${names.join(',')}(${endsAfterCount ? `${count} classes` : `Until ${endDate}`})`;
}
