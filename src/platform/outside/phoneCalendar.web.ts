import { changeSettings, phoneState, record } from '../pretend/phoneState';
import type { CalendarAccess, NewCalendar, NewPhoneEvent, PhoneCalendar, StoredEvent } from './phoneCalendar';

const PERSONAL = { id: 'personal', title: 'Personal', isPrimary: true, allowsModifications: true };

export async function checkCalendarAccess(): Promise<CalendarAccess> {
  if (!phoneState().calendarAsked) return 'undetermined';
  return phoneState().calendarAllowed ? 'authorized' : 'denied';
}

export async function requestCalendarAccess(): Promise<'authorized' | 'denied'> {
  record('asked permission', 'calendar');
  changeSettings({ calendarAsked: true });
  return phoneState().calendarAllowed ? 'authorized' : 'denied';
}

export const listCalendars = async (): Promise<PhoneCalendar[]> => [PERSONAL, ...withAccess().calendars];

export async function createCalendar(calendar: NewCalendar): Promise<string> {
  const created = { id: newId(), title: calendar.title, isPrimary: false, allowsModifications: true };
  changeSettings({ calendars: [...withAccess().calendars, created] });
  record('made calendar', calendar.title, calendar);
  return created.id;
}

export async function saveEvent(event: NewPhoneEvent): Promise<string> {
  const saved = { ...event, id: newId(), calendarId: event.calendarId || PERSONAL.id };
  if (!(await listCalendars()).some(({ id }) => id === saved.calendarId)) throw new Error('No such calendar');
  if (!(Date.parse(event.startDate) <= Date.parse(event.endDate)))
    throw new Error('It ends before it starts');
  changeSettings({ calendarEvents: [...withAccess().calendarEvents, saved] });
  return saved.id;
}

export async function listEvents(calendarId = PERSONAL.id, from: number, to: number): Promise<StoredEvent[]> {
  return withAccess().calendarEvents.filter(
    (event) =>
      event.calendarId === calendarId &&
      Date.parse(event.startDate) >= from &&
      Date.parse(event.endDate) <= to,
  );
}

export async function findEvent(id: string): Promise<StoredEvent | undefined> {
  return withAccess().calendarEvents.find((event) => event.id === id);
}

export async function removeEvent(id: string): Promise<void> {
  changeSettings({ calendarEvents: withAccess().calendarEvents.filter((event) => event.id !== id) });
}

function withAccess() {
  if (!phoneState().calendarAllowed) throw new Error('The app has no access to the calendar');
  return phoneState();
}

const newId = () => Math.random().toString(36).slice(2, 12);
