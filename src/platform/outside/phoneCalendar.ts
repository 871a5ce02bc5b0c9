import * as Calendar from 'expo-calendar';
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

/** Without `calendarId` it goes into the phone's default calendar. */
export type NewPhoneEvent = PhoneEvent & { alarmMinutesBefore: number; calendarId?: string };

export type CalendarAccess = 'authorized' | 'denied' | 'undetermined';

/** Without asking the provider. */
export async function checkCalendarAccess(): Promise<CalendarAccess> {
  const { granted, status } = await Calendar.getCalendarPermissions();
  if (granted) return 'authorized';
  return status === 'denied' ? 'denied' : 'undetermined';
}

/** Everything else here rejects without it. */
export async function requestCalendarAccess(): Promise<'authorized' | 'denied'> {
  return (await Calendar.requestCalendarPermissions()).granted ? 'authorized' : 'denied';
}

export async function listCalendars(): Promise<PhoneCalendar[]> {
  const calendars = await Calendar.getCalendars(Calendar.EntityTypes.EVENT);
  const iosDefaultId = isIos() ? Calendar.getDefaultCalendarSync().id : undefined;
  return calendars.map(({ id, title, isPrimary, allowsModifications }) => ({
    id,
    title,
    isPrimary: isPrimary === true || id === iosDefaultId,
    allowsModifications,
  }));
}

export async function createCalendar(calendar: NewCalendar): Promise<string> {
  const created = await Calendar.createCalendar({
    ...calendar,
    entityType: Calendar.EntityTypes.EVENT,
    accessLevel: Calendar.CalendarAccessLevel.OWNER,
    // Android deletes the calendars of an account that it does not know, unless they are local.
    ...(isIos()
      ? { sourceId: Calendar.getDefaultCalendarSync().source.id }
      : {
          source: { name: calendar.title, type: 'LOCAL', isLocalAccount: true },
          isVisible: true,
          isSynced: true,
        }),
  });
  return created.id;
}

export async function saveEvent({
  calendarId,
  alarmMinutesBefore,
  ...event
}: NewPhoneEvent): Promise<string> {
  const id = calendarId || (await defaultCalendarId());
  const calendar = await Calendar.ExpoCalendar.get(id);
  const alarms = [{ relativeOffset: -alarmMinutesBefore, method: Calendar.AlarmMethod.ALERT }];
  return (await calendar.createEvent({ ...event, notes: event.url, alarms })).id;
}

/** Nothing when the provider has deleted it; rejects when the phone cannot say. */
export async function findEvent(id: string): Promise<PhoneEvent | undefined> {
  const event = await storedEvent(id);
  if (!event) return undefined;
  return {
    title: event.title,
    startDate: new Date(event.startDate).toISOString(),
    endDate: new Date(event.endDate).toISOString(),
    url: event.notes ?? '',
  };
}

/** An event that is gone already counts as removed. */
export async function removeEvent(id: string): Promise<void> {
  await (await storedEvent(id))?.delete();
}

async function defaultCalendarId() {
  const writable = (await listCalendars()).filter((calendar) => calendar.allowsModifications);
  const calendar = writable.find(({ isPrimary }) => isPrimary) ?? writable[0];
  if (!calendar) throw new Error('The phone has no calendar that takes events');
  return calendar.id;
}

async function storedEvent(id: string) {
  try {
    return await Calendar.ExpoCalendarEvent.get(id);
  } catch (error) {
    // For a missing event Android answers null, over which the library stumbles with a TypeError.
    if (error instanceof TypeError || (error as { code?: string }).code === 'ERR_EVENT_NOT_FOUND')
      return undefined;
    throw error;
  }
}
