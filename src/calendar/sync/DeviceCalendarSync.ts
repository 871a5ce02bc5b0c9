import {
  createCalendar,
  findEvent,
  listCalendars,
  type NewPhoneEvent,
  removeEvent,
  requestCalendarAccess,
  saveEvent,
} from '@/platform/outside/phoneCalendar';
import { knowAccountZone } from '@/services/account/api';
import { clock } from '@/services/clock';
import { accountDate } from '@/services/dates/accountClock';
import { inBackground, logFailure } from '@/services/log';
import { createQueue } from '@/services/queue';
import { sessionNumber } from '@/services/session/sessionNumber';
import { LocalDatabase } from '@/services/storage/LocalDatabase';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { Theme } from '@/theme';
import { loadCalendarEvents } from '../api';
import { daysAfter } from '../week/weeks';
import { compareEvents, phoneEventOf } from './phoneEvents';

// The copy runs one way. Switching it off only stops it: the events that are there stay.

const APP_CALENDAR = {
  name: 'BRIVOLO_CALENDAR',
  title: 'Brivolo Provider Calendar',
  color: Theme.SECONDARY_COLOR,
};
const DAYS_AHEAD = 30;

let isRunWaiting = false;

/** Side by side, two runs would both find a calendar or an event missing, and both make it. */
const inTurn = createQueue();

/** Asks for access, makes the app's calendar, and switches the copy on or off by the answer. */
export const initialiseCalendar = () =>
  inTurn(async () => {
    const session = sessionNumber();
    const isAllowed = (await requestCalendarAccess()) === 'authorized';
    if (isAllowed) await checkUserCalendar();
    if (session === sessionNumber()) await StorageUtils.saveCalendarSyncOn(isAllowed);
    return isAllowed;
  });

/** Copies the coming classes, if the provider has switched that on. One run that waits serves every caller. */
export function checkSettings() {
  if (isRunWaiting) return;
  isRunWaiting = true;
  const run = inTurn(() => {
    isRunWaiting = false;
    return copyComingClasses();
  });
  inBackground(run, "Copying classes to the phone's calendar");
}

async function copyComingClasses() {
  if (!(await StorageUtils.getCalendarSyncOn())) return;
  if ((await requestCalendarAccess()) !== 'authorized') return StorageUtils.saveCalendarSyncOn(false);
  // Without the table every class would look new.
  if (!(await LocalDatabase.checkDBisAlive())) return;

  // By the phone's clock the classes of an account in another zone would ring at a wrong hour.
  if (!(await knowAccountZone(true))) return;

  const calendarId = await checkUserCalendar();
  const today = accountDate();
  const sessions = await loadCalendarEvents(today, daysAfter(today, DAYS_AHEAD));
  for (const session of sessions) {
    const event = phoneEventOf(session);
    if (!event) continue;
    await addEvent({ ...event, calendarId }, String(session.courseSessionId)).catch((error) =>
      logFailure("A class did not reach the phone's calendar", error),
    );
  }

  const listed = new Set(sessions.map(({ courseSessionId }) => String(courseSessionId)));
  for (const row of (await LocalDatabase.getEventMaps()) ?? []) {
    if (listed.has(row.sessionId)) continue;
    await dropEvent(row).catch((error) => logFailure("A class did not leave the phone's calendar", error));
  }
}

/** The id of the app's calendar. Nothing where none can be made: events then go to the phone's default one. */
async function checkUserCalendar(): Promise<string | undefined> {
  const [storedId, calendars] = await Promise.all([StorageUtils.getLocalCalendarId(), listCalendars()]);
  const found =
    calendars.find(({ id }) => id === storedId) ??
    calendars.find(({ title }) => title === APP_CALENDAR.title);
  const owner = calendars.find(({ isPrimary, allowsModifications }) => isPrimary && allowsModifications);
  const id = found?.id ?? (owner && (await makeCalendar(owner.title)));
  if (id) await StorageUtils.saveLocalCalendarId(id);
  return id;
}

/** Some accounts, such as an employer's, take no new calendar. */
const makeCalendar = (ownerAccount: string) =>
  createCalendar({ ...APP_CALENDAR, ownerAccount }).catch((error) => {
    logFailure("Making the app's calendar failed", error);
    return undefined;
  });

async function addEvent(event: NewPhoneEvent, sessionId: string) {
  const row = await LocalDatabase.getEventForSessionId(sessionId);
  if (row) {
    const stored = await findEvent(row.eventId);
    if (stored && !compareEvents(stored, event)) return;
    await removeEvent(row.eventId);
    await LocalDatabase.deleteEvent(sessionId);
  }
  await LocalDatabase.saveEventMap({ sessionId, eventId: await saveEvent(event) });
}

/** A class that the server no longer lists: a cancelled one must not ring, a past one stays as a record. */
async function dropEvent({ sessionId, eventId }: { sessionId: string; eventId: string }) {
  const stored = await findEvent(eventId);
  if (stored && Date.parse(stored.startDate) > clock.now()) await removeEvent(eventId);
  await LocalDatabase.deleteEvent(sessionId);
}
