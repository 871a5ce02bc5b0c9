import { atMinute, dayOfClass, MINUTES_OF_A_DAY, parseClassSpan } from '@/services/dates/classTimes';
import { clockText, formatDate, parseDate } from '@/services/dates/DateUtils';
import { isEmpty } from '@/services/isEmpty';
import type { Course } from '../api';
import { classDay } from '../classTexts';
import type { ClassForm, Scope } from '../form/classForm';
import { FORM_DATE, FORM_TIME, firstRepeatRule, type RepeatRule, WEEKDAYS } from '../form/repeat';
import { inviteesOf } from '../invitees/invitees';
import type { ClassDetails } from './api';

/** The class as its form holds it. Every field is written out: a blank one would erase what is stored. */
export function formOf(details: ClassDetails): ClassForm {
  const { event } = details;
  const startDate = classDay(event.date, FORM_DATE);
  const day = dayOfClass(event);
  const runsOvernight = (parseClassSpan(event)?.end ?? 0) >= MINUTES_OF_A_DAY;
  const { isRecursive } = seriesOf(details);
  return {
    startDate,
    endDate: day && runsOvernight ? formatDate(atMinute(day, MINUTES_OF_A_DAY), FORM_DATE) : startDate,
    startTime: clockText(event.startTime, FORM_TIME),
    endTime: clockText(event.endTime, FORM_TIME),
    repeats: isRecursive,
    hasRule: isRecursive,
    rule: ruleOf(details, startDate),
    title: details.classTitle ?? '',
    isUnlimited: Boolean(details.unlimitedClassEnabled),
    category: categoryOf(details.unlimitedSubCategory),
    maxStudents: String(details.maxStudentCountForUnlimitedClass ?? ''),
    description: details.description ?? '',
    invitees: [...(details.emptyGroups ?? []), ...inviteesOf(event)],
  };
}

export function seriesOf({ recurringCourseSession: series, ...details }: ClassDetails) {
  const counts = isEmpty(series) ? undefined : details;
  return {
    isRecursive: Boolean(series?.isRecursive),
    days: WEEKDAYS.filter((day) => series?.days?.some((held) => held.toUpperCase() === day)),
    classesLeft: counts?.totalNonConductingClasses ?? 0,
    following: counts?.followingClassesCount ?? 0,
  };
}

/** What stands between a press on "Change" or "Cancel this class" and the request. */
export function questionBefore(details: ClassDetails, form: ClassForm, cancelClass: boolean) {
  const { isRecursive, classesLeft } = seriesOf(details);
  // A single class that is to repeat from now on has no others to ask about.
  const isAlone = !isRecursive || details.recurringCourseSession?.numberOfClasses === 1 || classesLeft === 1;
  if (form.repeats && !isAlone) return 'scope';
  return cancelClass ? 'confirmation' : undefined;
}

export function scopesOf(details: ClassDetails): { scope: Scope; label: string; days: string }[] {
  const { classesLeft, following } = seriesOf(details);
  const day = classDay(details.event.date, 'D MMM');
  const firstDay = formatDate(details.recurringCourseSession?.startTime, 'D MMM');
  const untilLastDay = (from: string) => [from, lastDayOf(details, 'D MMM')].filter(Boolean).join(' - ');
  const scopes = [
    { scope: 'thisClass', label: 'This Class', days: day, isOffered: true },
    {
      scope: 'thisAndFollowingClasses',
      label: `This and following ${following} classes`,
      days: untilLastDay(day),
      isOffered: following > 0,
    },
    {
      scope: 'allClasses',
      label: `All ${classesLeft} Scheduled Classes`,
      days: untilLastDay(firstDay),
      isOffered: classesLeft > 0 && classesLeft - 1 !== following,
    },
  ] as const;
  return scopes.filter(({ isOffered }) => isOffered);
}

const lastDayOf = (details: ClassDetails, pattern: string) =>
  formatDate(parseDate(details.recurringCourseSession?.tillDate, 'DD/MM/YYYY'), pattern);

function ruleOf(details: ClassDetails, startDate: string): RepeatRule {
  const series = details.recurringCourseSession;
  const first = firstRepeatRule(startDate);
  if (!series || isEmpty(series)) return first;
  return {
    startDate,
    days: seriesOf(details).days,
    endsAfterCount: series.recurrenceOption === 'NUMBER_OF_CLASSES',
    count: String(series.numberOfClasses ?? ''),
    endDate: lastDayOf(details, FORM_DATE) || first.endDate,
  };
}

function categoryOf(written = ''): Course | undefined {
  const [type, id, ...name] = written.split('_');
  return id && id !== 'null' ? { type, id, courseName: name.join('_') } : undefined;
}
