import type { NewPhoneEvent, PhoneEvent, StoredEvent } from '@/platform/outside/phoneCalendar';
import { clock } from '@/services/clock';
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

export const isAhead = ({ startDate }: PhoneEvent) => Date.parse(startDate) > clock.now();

/**
 * The event of a class to which no row leads: an earlier installation has left it, or an iPhone has given it a new id.
 * Known by its link, so never for a class without one. A class that has moved since takes one where none is any more.
 */
export function strayOf(fresh: PhoneEvent, strays: StoredEvent[], listed: (PhoneEvent | undefined)[]) {
  const linked = strays.filter(({ url }) => url !== '' && url === fresh.url);
  return (
    linked.find((stray) => isOfSameClass(stray, fresh)) ??
    linked.find((stray) => isAhead(stray) && !listed.some((event) => isOfSameClass(stray, event)))
  );
}

const isOfSameClass = (stored: PhoneEvent, fresh: PhoneEvent | undefined) =>
  stored.url === fresh?.url && !hasMoved(stored, fresh, 'startDate');

const hasMoved = (stored: PhoneEvent, fresh: PhoneEvent, edge: 'startDate' | 'endDate') =>
  Math.abs(Date.parse(stored[edge]) - Date.parse(fresh[edge])) >= MINUTE;

function titleOf(event: CalendarEvent) {
  const { categoryName = '', classTitle, studentNamelist = '' } = event;
  if (event.isGroupDemoClass) return `Demo Class - ${event.goupDemoCategoryName ?? ''}`;
  if (isMasterClass(event)) return categoryName;
  return `[Brivolo] ${categoryName}${classTitle ? `(${classTitle})` : ''} with ${studentNamelist}`;
}
