import type { NewPhoneEvent, PhoneEvent } from '@/platform/outside/phoneCalendar';
import { classInstants } from '@/services/dates/classTimes';
import { type CalendarEvent, isMasterClass } from '../records/CalendarEvent';

const MINUTE = 60_000;

/** Nothing for a class whose day or times cannot be read. */
export function phoneEventOf(event: CalendarEvent): NewPhoneEvent | undefined {
  const instants = classInstants(event);
  if (!instants) return undefined;
  return {
    title: titleOf(event),
    startDate: new Date(instants.start).toISOString(),
    endDate: new Date(instants.end).toISOString(),
    url: event.launchClassUrl ?? '',
    alarmMinutesBefore: 10,
  };
}

/** True when the link or a time has changed. Another title alone is no reason to replace an event. */
export function compareEvents(stored: PhoneEvent, fresh: PhoneEvent): boolean {
  return (
    stored.url !== fresh.url || hasMoved(stored, fresh, 'startDate') || hasMoved(stored, fresh, 'endDate')
  );
}

/** Known by its link and start alone, so never for a class without a link. */
export const isOfSameClass = (stored: PhoneEvent, fresh: PhoneEvent) =>
  fresh.url !== '' && stored.url === fresh.url && !hasMoved(stored, fresh, 'startDate');

const hasMoved = (stored: PhoneEvent, fresh: PhoneEvent, edge: 'startDate' | 'endDate') =>
  Math.abs(Date.parse(stored[edge]) - Date.parse(fresh[edge])) >= MINUTE;

function titleOf(event: CalendarEvent) {
  const { categoryName = '', classTitle, studentNamelist = '' } = event;
  if (event.isGroupDemoClass) return `Demo Class - ${event.goupDemoCategoryName ?? ''}`;
  if (isMasterClass(event)) return categoryName;
  return `[Brivolo] ${categoryName}${classTitle ? `(${classTitle})` : ''} with ${studentNamelist}`;
}
