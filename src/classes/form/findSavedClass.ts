import { type CalendarEvent, loadCalendarEvents } from '@/calendar';
import { accountDate, instantAt } from '@/services/dates/accountClock';
import { classInstants, parseClassSpan, parseClassTime } from '@/services/dates/classTimes';
import { parseDate } from '@/services/dates/DateUtils';
import { idsOf } from '../invitees/invitees';
import type { SessionEvent } from '../records';
import { loadClassDetails } from '../scheduled/api';
import { seriesOf } from '../scheduled/scheduledClass';
import { type ClassForm, isOneOff } from './classForm';
import { FORM_DATE, firstDayOf } from './repeat';

/** The instant at which the class, or the first of its series, begins in the account's present time zone. */
export function firstStartOf(form: ClassForm) {
  const start = parseDate(form.startDate, FORM_DATE);
  const day = start && !isOneOff(form) ? firstDayOf(form.rule, start) : start;
  return day && instantAt(day, parseClassTime(form.startTime) ?? 0);
}

/** What was sent, and its `firstStartOf` by then: the account may have another time zone since. */
export type SentClass = { form: ClassForm; startsAt: number | undefined };

/**
 * The class that a save has made although its answer was lost. Sent again, it would make the class, or its whole
 * series, twice.
 */
export async function findSavedClass({ form, startsAt }: SentClass): Promise<SessionEvent | undefined> {
  const events = startsAt === undefined ? [] : await loadCalendarEvents(accountDate(startsAt));
  const alike = events.filter(
    (event) => classInstants(event)?.start === startsAt && marksOf(event) === marksOfForm(form, event),
  );
  // The same students may have a single class and a series at that hour.
  const found = await Promise.all(
    alike.map(({ courseSessionId, startTime }) => loadClassDetails(courseSessionId, startTime)),
  );
  return found.find((details) => seriesOf(details).isRecursive !== isOneOff(form))?.event;
}

const marksOf = ({ attendeeList = [], batchAttendees = {}, classTitle = '', ...times }: CalendarEvent) =>
  marks(times, classTitle, [
    [...attendeeList.map(({ attendeeId }) => attendeeId), ...membersOf(batchAttendees)],
    Object.values(batchAttendees).map(([member]) => member?.batchId),
  ]);

/** Whoever is invited alone and with a group may stand only in the group there. */
function marksOfForm(form: ClassForm, { batchAttendees = {} }: CalendarEvent) {
  const { attendeeIds, batchIds } = idsOf(form.invitees);
  return marks(form, form.title, [[...attendeeIds, ...membersOf(batchAttendees)], batchIds]);
}

const membersOf = (groups: NonNullable<CalendarEvent['batchAttendees']>) =>
  Object.values(groups).flatMap((members) => members.map(({ attendeeId }) => attendeeId));

function marks(times: { startTime: string; endTime: string }, title: string, ids: unknown[][]) {
  const { start = 0, end = 0 } = parseClassSpan(times) ?? {};
  return JSON.stringify([end - start, title.trim(), ids.map((each) => [...new Set(each)].sort())]);
}
