// The library's newer API hands out one id of an iPhone's event, and looks events up by another.
import * as Calendar from 'expo-calendar/legacy';
import { isAllowed } from '../common/permissionTurns';
import { latinDigits } from '../common/plainText';
import { isIos } from '../device';

export type PhoneCalendar = { id: string; title: string; isPrimary: boolean; allowsModifications: boolean };

/** Neither phone keeps an account type of an app's choosing, so the app knows its calendar by the title. */
export type NewCalendar = { name: string; title: string; color: string; ownerAccount: string };

export type PhoneEvent = {
  title: string;
  /** ISO instants. */
  startDate: string;
  endDate: string;
  /** The event's link and its description. */
  url: string;
};

export type StoredEvent = PhoneEvent & { id: string };

/** Without `calendarId` it goes into the phone's default calendar. */
export type NewPhoneEvent = PhoneEvent & { alarmMinutesBefore: number; calendarId?: string };

export type CalendarAccess = 'authorized' | 'denied' | 'undetermined';

/** Without asking the provider. */
export async function checkCalendarAccess(): Promise<CalendarAccess> {
  const { granted, status } = await Calendar.getCalendarPermissionsAsync();
  if (granted) return 'authorized';
  return status === 'denied' ? 'denied' : 'undetermined';
}

/** Everything else here rejects without it. */
export async function requestCalendarAccess(): Promise<'authorized' | 'denied'> {
  const { getCalendarPermissionsAsync, requestCalendarPermissionsAsync } = Calendar;
  return (await isAllowed(getCalendarPermissionsAsync, requestCalendarPermissionsAsync))
    ? 'authorized'
    : 'denied';
}

export async function listCalendars(): Promise<PhoneCalendar[]> {
  const calendars = await Calendar.getCalendarsAsync(Calendar.EntityTypes.EVENT);
  const iosDefaultId = isIos() ? (await Calendar.getDefaultCalendarAsync()).id : undefined;
  return calendars.map(({ id, title, isPrimary, allowsModifications }) => ({
    id,
    title,
    isPrimary: isPrimary === true || id === iosDefaultId,
    allowsModifications,
  }));
}

/** Rejects where the phone's account takes no new calendar. */
export function createCalendar(calendar: NewCalendar): Promise<string> {
  return Calendar.createCalendarAsync({
    ...calendar,
    entityType: Calendar.EntityTypes.EVENT,
    accessLevel: Calendar.CalendarAccessLevel.OWNER,
    // Android deletes the calendars of an account that it does not know, unless they are local.
    ...(!isIos() && {
      source: { name: calendar.title, type: 'LOCAL', isLocalAccount: true },
      isVisible: true,
      isSynced: true,
    }),
  });
}

export async function saveEvent({
  calendarId,
  alarmMinutesBefore,
  ...event
}: NewPhoneEvent): Promise<string> {
  const alarms = [{ relativeOffset: -alarmMinutesBefore, method: Calendar.AlarmMethod.ALERT }];
  const id = calendarId || (await defaultCalendarId());
  return Calendar.createEventAsync(id, { ...event, notes: event.url, alarms });
}

/** Nothing when the provider has deleted it; rejects when the phone cannot say. */
export async function findEvent(id: string): Promise<StoredEvent | undefined> {
  const event = await storedEvent(id);
  return event && readEvent(event);
}

/** Those that lie between the two instants. Without `calendarId`: in the phone's default calendar. */
export async function listEvents(
  calendarId: string | undefined,
  from: number,
  to: number,
): Promise<StoredEvent[]> {
  const id = calendarId || (await defaultCalendarId());
  return (await Calendar.getEventsAsync([id], new Date(from), new Date(to))).map(readEvent);
}

/** An event that is gone already counts as removed. */
export async function removeEvent(id: string): Promise<void> {
  if (await storedEvent(id)) await Calendar.deleteEventAsync(id);
}

/** Android writes the dates in the digits of its language. */
const readDate = (written: string | Date) => new Date(latinDigits(String(written))).toISOString();

const readEvent = ({ id, title, startDate, endDate, notes }: Calendar.Event): StoredEvent => ({
  id,
  title,
  startDate: readDate(startDate),
  endDate: readDate(endDate),
  url: notes ?? '',
});

async function defaultCalendarId() {
  const writable = (await listCalendars()).filter((calendar) => calendar.allowsModifications);
  const calendar = writable.find(({ isPrimary }) => isPrimary) ?? writable[0];
  if (!calendar) throw new Error('The phone has no calendar that takes events');
  return calendar.id;
}

async function storedEvent(id: string) {
  try {
    return await Calendar.getEventAsync(id);
  } catch (error) {
    // The two phones begin the code differently.
    if (/_EVENT_NOT_FOUND$/.test((error as { code?: string }).code ?? '')) return undefined;
    throw error;
  }
}
