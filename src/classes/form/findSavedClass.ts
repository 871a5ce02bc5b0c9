import { type CalendarEvent, loadCalendarEvents } from '@/calendar';
import { parseClassSpan } from '@/services/dates/classTimes';
import { parseDate } from '@/services/dates/DateUtils';
import { idsOf } from '../invitees/invitees';
import { type ClassForm, isOneOff } from './classForm';
import { FORM_DATE, firstDayOf } from './repeat';

/**
 * The class that a save has made although its answer was lost. Sent again, it would make the class, or its whole
 * series, twice.
 */
export async function findSavedClass(form: ClassForm): Promise<CalendarEvent | undefined> {
  const start = parseDate(form.startDate, FORM_DATE);
  const day = start && !isOneOff(form) ? firstDayOf(form.rule, start) : start;
  const events = day && (await loadCalendarEvents(day));
  return events?.find((event) => marksOf(event) === marksOfForm(form));
}

const marksOf = ({ attendeeList = [], batchAttendees = {}, classTitle = '', ...times }: CalendarEvent) =>
  marks(times, classTitle, [
    attendeeList.map(({ attendeeId }) => attendeeId),
    Object.values(batchAttendees).map(([member]) => member?.batchId),
  ]);

function marksOfForm(form: ClassForm) {
  const { attendeeIds, batchIds } = idsOf(form.invitees);
  return marks(form, form.title, [attendeeIds, batchIds]);
}

const marks = (times: { startTime: string; endTime: string }, title: string, ids: unknown[][]) =>
  JSON.stringify([parseClassSpan(times), title, ids.map((each) => [...new Set(each)].sort())]);
