import { type AccountZone, accountDate, accountText, instantAt } from '@/services/dates/accountClock';
import { MINUTES_OF_A_DAY, minuteText, parseClassTime } from '@/services/dates/classTimes';
import { clockText, formatDate, parseDate } from '@/services/dates/DateUtils';
import type { Course } from '../api';
import { topicOf } from '../courses';
import { type Invitee, idsOf } from '../invitees/invitees';
import { FORM_DATE, FORM_TIME, firstRepeatRule, type RepeatRule, todaysWeekday } from './repeat';

/** Texts, not instants: they are the account's wall clock, whatever the phone's zone does to that day. */
export type ClassTimes = { startDate: string; startTime: string; endDate: string; endTime: string };

/** All that is entered about a class, new or scheduled. */
export type ClassForm = ClassTimes & {
  /** The rule is chosen in "Repeat". */
  repeats: boolean;
  /** The rule has been confirmed once, and so stands in that list. */
  hasRule: boolean;
  rule: RepeatRule;
  title: string;
  isUnlimited: boolean;
  category: Course | undefined;
  maxStudents: string;
  description: string;
  invitees: Invitee[];
};

export const blankForm = (times: ClassTimes): ClassForm => ({
  ...times,
  repeats: false,
  hasRule: false,
  rule: firstRepeatRule(times.startDate),
  title: '',
  isUnlimited: false,
  category: undefined,
  maxStudents: '',
  description: '',
  invitees: [],
});

/** Minutes by a clock that is never changed, so that a length can be taken and given back. */
function minutesAt(date: string, time: string) {
  const day = parseDate(date, FORM_DATE);
  return day
    ? Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) / 60_000 + (parseClassTime(time) ?? 0)
    : Number.NaN;
}

/** The same instants by the account's clock. The times were written by that of `zone`. */
export function timesFrom(
  zone: AccountZone,
  { startDate, startTime, endDate, endTime }: ClassTimes,
): ClassTimes {
  const [start, end] = [
    [startDate, startTime],
    [endDate, endTime],
  ].map(([date, time]) =>
    instantAt(parseDate(date, FORM_DATE) ?? accountDate(), parseClassTime(time) ?? 0, zone),
  );
  return {
    startDate: accountText(start, FORM_DATE),
    startTime: accountText(start, FORM_TIME),
    endDate: accountText(end, FORM_DATE),
    endTime: accountText(end, FORM_TIME),
  };
}

/** A class that starts at another time keeps its length, or the end that was set, where that comes later. */
export function withEndAlong(
  before: ClassTimes,
  changed: Partial<ClassTimes>,
  isEndSet: boolean,
): ClassTimes {
  const after = { ...before, ...changed };
  const [oldStart, oldEnd, start] = [
    minutesAt(before.startDate, before.startTime),
    minutesAt(before.endDate, before.endTime),
    minutesAt(after.startDate, after.startTime),
  ];
  if (start === oldStart || !(oldEnd > oldStart)) return after;
  if (isEndSet && after.startDate === before.startDate && oldEnd > start) return after;
  const length = oldEnd - oldStart;
  // A day's class whose hours were set end first must not become one that lasts until morning.
  const lastsOvernight =
    isEndSet && before.startDate === before.endDate && (start % MINUTES_OF_A_DAY) + length > MINUTES_OF_A_DAY;
  const end = start + (lastsOvernight ? 60 : length);
  const day = new Date(end * 60_000);
  return {
    ...after,
    endDate: formatDate(new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate()), FORM_DATE),
    endTime: minuteText(end % MINUTES_OF_A_DAY, FORM_TIME),
  };
}

/** Why the form cannot be sent. Dates, weekdays and the title's words are the server's to judge. */
export function problemOf({ invitees, isUnlimited, title, maxStudents, category }: ClassForm) {
  if (!isUnlimited) return invitees.length === 0 ? 'Please add students to this class schedule' : undefined;
  if (!title) return 'Please enter a title with a minimum of 5 words, with no more than 2 repetitions.';
  if (!maxStudents) return 'Please specify the total number of students.';
  if (!category) return 'Please select category.';
  if (idsOf(invitees).attendeeIds.length > Number(maxStudents)) {
    return "This class seems to be filled up with your own Students. Please increase the total students in the class or don't allow other students to join.";
  }
  return undefined;
}

/** A problem that was told goes as soon as it is mended. */
export const standing = (told: string | undefined, form: ClassForm) =>
  told === problemOf(form) ? told : undefined;

const wireDate = (date: string) => formatDate(parseDate(date, FORM_DATE), 'DD/MM/YYYY');
const countOf = (rule: RepeatRule) => Number.parseInt(rule.count, 10);
export const isOneOff = ({ repeats, rule }: ClassForm) =>
  !repeats || (rule.endsAfterCount && countOf(rule) === 1);
const recurrenceOptionOf = (rule: RepeatRule) => (rule.endsAfterCount ? 'NUMBER_OF_CLASSES' : 'END_DATE');

export const roundedHoursRequest = ({ startDate, startTime, endDate, endTime }: ClassTimes) => ({
  startTime: `${wireDate(startDate)} ${clockText(startTime, 'hh:mmA')}`,
  endTime: `${wireDate(endDate)} ${clockText(endTime, 'hh:mmA')}`,
});

export const newClassRequest = (form: ClassForm) => ({
  ...(isOneOff(form) ? { isRecursive: false, days: [todaysWeekday()] } : repeatingFields(form.rule)),
  classTitle: form.title,
  sendSms: false,
  description: '',
  ...commonFields(form),
});

export type Scope = 'thisClass' | 'thisAndFollowingClasses' | 'allClasses';

type Change = {
  cancelClass: boolean;
  scope?: Scope;
  /** Of the class as it was loaded. */
  series: { isRecursive: boolean; classesLeft: number; days: string[] };
};

export function changeRequest(form: ClassForm, { cancelClass, scope, series }: Change) {
  const { title } = form;
  // A class that is moved alone leaves its series on its days.
  const isAlone = scope === 'thisClass' || isOneOff(form);
  const rule = isAlone ? { ...form.rule, days: series.days } : form.rule;
  const leavesSeries = series.classesLeft > 1;
  const repeatFields = isOneOff(form)
    ? {
        isRecursive: series.isRecursive,
        days: leavesSeries ? rule.days : [todaysWeekday()],
        numberOfClasses: 1,
        recurrenceOption: recurrenceOptionOf(rule),
        thisClass: true,
        ...(leavesSeries && { doesNotRepeat: true }),
      }
    : { ...repeatingFields(rule), doesNotRepeat: false, ...(scope && { [scope]: true }) };
  return {
    cancelClass,
    notifyStudent: false,
    // A single class has no others, even if it is to repeat from now on.
    thisClass: !series.isRecursive,
    thisAndFollowingClasses: false,
    allClasses: false,
    ...(title && { classTitle: title }),
    ...repeatFields,
    ...commonFields(form),
  };
}

const repeatingFields = (rule: RepeatRule) => ({
  isRecursive: true,
  days: rule.days,
  recurrenceOption: recurrenceOptionOf(rule),
  tillDate: wireDate(rule.endDate),
  numberOfClasses: countOf(rule),
});

const commonFields = (form: ClassForm) => ({
  startDate: wireDate(form.startDate),
  endDate: wireDate(form.endDate),
  startTime: form.startTime,
  endTime: form.endTime,
  ...idsOf(form.invitees),
  unlimitedClassEnabled: String(form.isUnlimited),
  ...(form.isUnlimited && {
    maxStudentCountForUnlimitedClass: form.maxStudents,
    description: form.description,
    topic: form.category && topicOf(form.category),
  }),
});
