import { createQueue } from '@/platform/common/queue';
import {
  createCalendar,
  findEvent,
  listCalendars,
  listEvents,
  type NewPhoneEvent,
  type PhoneEvent,
  removeEvent,
  requestCalendarAccess,
  type StoredEvent,
  saveEvent,
} from '@/platform/outside/phoneCalendar';
import { knowAccountZone } from '@/services/account/api';
import { type CancelTimer, clock } from '@/services/clock';
import { accountDate } from '@/services/dates/accountClock';
import { inBackground, logFailure } from '@/services/log';
import { sessionNumber } from '@/services/session/sessionNumber';
import { LocalDatabase } from '@/services/storage/LocalDatabase';
import { accountSnapshot, StorageUtils } from '@/services/storage/StorageUtils';
import { Theme } from '@/theme';
import { loadCalendarEvents } from '../api';
import { daysAfter } from '../week/weeks';
import { compareEvents, isAhead, phoneEventOf, strayOf } from './phoneEvents';

// The copy runs one way. Switching it off only stops it: the events that are there stay.
//
// Several members may sign in on one phone, each with the copy on or off. An event belongs to the member whose run has
// made it or taken it over, and no other's run touches it.

const APP_CALENDAR = {
  name: 'BRIVOLO_CALENDAR',
  title: 'Brivolo Provider Calendar',
  color: Theme.SECONDARY_COLOR,
};
const DAYS_AHEAD = 30;
const DAY = 24 * 60 * 60_000;
/** A month of classes is a large reply. */
const PAUSE = 5 * 60_000;

let isRunWaiting = false;
let lastRunAt = 0;
let cancelNextRun: CancelTimer | undefined;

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
  cancelNextRun?.();
  if (isRunWaiting) return;
  isRunWaiting = true;
  lastRunAt = clock.moment();
  const run = inTurn(() => {
    isRunWaiting = false;
    return copyComingClasses();
  });
  inBackground(run, "Copying classes to the phone's calendar");
}

/** What others have changed is copied within some minutes. */
export function checkSettingsSoon() {
  cancelNextRun?.();
  cancelNextRun = clock.session.after(Math.max(0, lastRunAt + PAUSE - clock.moment()), checkSettings);
}

async function copyComingClasses() {
  const session = sessionNumber();
  if (!(await StorageUtils.getCalendarSyncOn())) return;
  if ((await requestCalendarAccess()) !== 'authorized') return StorageUtils.saveCalendarSyncOn(false);
  const rows = await LocalDatabase.getEventMaps();
  // Without the table every class would look new.
  if (!rows) return;

  // By the phone's clock the classes of an account in another zone would ring at a wrong hour.
  if (!(await knowAccountZone(true))) return;

  const calendarId = await checkUserCalendar();
  const today = accountDate();
  const classes = await loadCalendarEvents(today, daysAfter(today, DAYS_AHEAD));
  // The next member may have the copy off.
  if (session !== sessionNumber()) return;

  const ownPrefix = `${accountSnapshot().memberId}:`;
  const listed = new Map(classes.map((lesson) => [ownPrefix + lesson.courseSessionId, phoneEventOf(lesson)]));
  // An earlier build wrote rows without a member, which lead nobody to their events.
  const known = rows.filter(({ sessionId }) => sessionId.includes(':'));
  const eventIds = new Map(known.map(({ sessionId, eventId }) => [sessionId, eventId]));
  const taken = new Set(eventIds.values());
  const present = await listEvents(calendarId, clock.now() - DAY, clock.now() + (DAYS_AHEAD + 2) * DAY);
  const strays = new Set(present.filter(({ id }) => !taken.has(id)));
  function takeStray(event: PhoneEvent) {
    const stray = strayOf(event, [...strays], [...listed.values()]);
    if (stray) strays.delete(stray);
    return stray;
  }

  for (const [sessionId, event] of listed) {
    if (!event) continue;
    await addEvent({ ...event, calendarId }, sessionId, eventIds.get(sessionId), takeStray).catch((error) =>
      logFailure("A class did not reach the phone's calendar", error),
    );
  }
  for (const row of rows) {
    if (listed.has(row.sessionId) || !row.sessionId.startsWith(ownPrefix)) continue;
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

async function addEvent(
  event: NewPhoneEvent,
  sessionId: string,
  knownId: string | undefined,
  takeStray: (event: PhoneEvent) => StoredEvent | undefined,
) {
  const stored = (knownId && (await findEvent(knownId))) || takeStray(event);
  const isKept = stored && !compareEvents(stored, event);
  if (stored && !isKept) await removeEvent(stored.id);
  const eventId = isKept ? stored.id : await saveEvent(event);
  if (eventId === knownId) return;
  await LocalDatabase.deleteEvent(sessionId);
  await LocalDatabase.saveEventMap({ sessionId, eventId });
}

/** A class that the server no longer lists: a cancelled one must not ring, a past one stays as a record. */
async function dropEvent({ sessionId, eventId }: { sessionId: string; eventId: string }) {
  const stored = await findEvent(eventId);
  if (stored && isAhead(stored)) await removeEvent(eventId);
  await LocalDatabase.deleteEvent(sessionId);
}
