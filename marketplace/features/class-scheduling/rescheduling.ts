import type { MemberCall } from '../../core/feature';
import {
  addSession,
  atHour,
  type ClassSession,
  classSeries,
  classSessions,
  daysLater,
  endOf,
  type Series,
  seriesStarts,
  sessionsBetween,
  students,
} from '../../tables';
import { DAY, MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import { Refusal, readClass, readRule } from './classRequest';

export const NO_DAY_FITS = 'No class falls on the chosen days before the series ends.';

export const classesOfSeries = (world: World, session: ClassSession) =>
  sessionsBetween(world, session).filter(
    ({ id, seriesId }) => id === session.id || (seriesId !== null && seriesId === session.seriesId),
  );

export const isToBeHeld = (world: World, session: ClassSession) =>
  !session.isCancelled && session.wasConducted === null && endOf(session) > world.clock.now();

/** The meeting is made when the class can be launched. */
export const hasMeeting = (world: World, session: ClassSession) =>
  session.startsAt - world.clock.now() < 15 * MINUTE;

export function reschedule(call: MemberCall) {
  const { world, account, params } = call;
  const session = classSessions.own(world, account, params.number('sessionId'));
  if (session.kind !== 'CLASS' || !isToBeHeld(world, session))
    throw new Refusal('This class can no longer be changed.');
  const affected = inScope(call, session);
  const series = classSeries.find(world, account, session.seriesId);

  if (params.flag('cancelClass')) {
    for (const each of affected) each.isCancelled = true;
    const last = classesOfSeries(world, session).at(-1);
    if (series && last && 'until' in series.end && !params.flag('thisClass'))
      series.end = { until: last.startsAt };
    return;
  }

  const fields = readClass(call);
  const stays = (id: number) =>
    fields.studentIds.includes(id) || fields.groupIds.includes(students.own(world, account, id).groupId ?? 0);
  if (hasMeeting(world, session) && !session.studentIds.every(stays))
    throw new Refusal('You cannot delete a student');

  const repeats = params.flag('isRecursive') && params.has('tillDate');
  if (repeats && !(series && params.flag('thisClass'))) layOut(call, session, affected, fields);
  else Object.assign(session, fields, params.flag('doesNotRepeat') && { seriesId: null });
  // Stored as they come, also with a change to one class.
  if (series) series.days = params.json('days') ?? series.days;
}

function inScope({ world, params }: MemberCall, session: ClassSession) {
  const left = classesOfSeries(world, session).filter((each) => isToBeHeld(world, each));
  if (params.flag('allClasses')) return left;
  if (params.flag('thisAndFollowingClasses')) return left.slice(left.indexOf(session));
  if (params.flag('thisClass') || (session.seriesId !== null && left.length === 1)) return [session];
  throw new Refusal('Please choose the classes that this applies to.');
}

/**
 * Gives the affected classes their new days and times. They keep their ids, in order; a longer series gets
 * further classes, and a shorter one loses its last.
 */
function layOut(
  call: MemberCall,
  session: ClassSession,
  affected: ClassSession[],
  { title, ...fields }: ReturnType<typeof readClass>,
) {
  const { world, account } = call;
  const rule = readRule(call);
  const series = classSeries.find(world, account, session.seriesId);
  const all = classesOfSeries(world, session);
  const daysBetween = (from: number, to: number) =>
    Math.round((atHour(account, to) - atHour(account, from)) / DAY);
  /** The new time of day, as many days from the edited class as that one is now. */
  const moved = (each: ClassSession) =>
    daysLater(account, fields.startsAt, daysBetween(session.startsAt, each.startsAt));
  const keepsEnd = (end: Series['end']) =>
    'count' in rule.end
      ? 'count' in end && rule.end.count === all.length
      : 'until' in end && daysBetween(end.until, rule.end.until) === 0;

  // Then only the time changes, and a day that was cancelled stays free.
  const keepsDays =
    series &&
    keepsEnd(series.end) &&
    String(series.days) === String(rule.days) &&
    daysBetween(session.startsAt, fields.startsAt) === 0;
  const end = 'count' in rule.end ? { count: rule.end.count - (all.length - affected.length) } : rule.end;
  const starts = keepsDays
    ? affected.map(moved)
    : seriesStarts(account, { days: rule.days, end }, moved(affected[0] ?? session));
  if (starts.length === 0) throw new Refusal(NO_DAY_FITS);

  const seriesId = (series ? Object.assign(series, rule) : classSeries.add(world, account, rule)).id;
  // A title that was left as it is must not replace those of the other classes.
  const newTitle = title !== undefined && title !== session.title && { title };
  for (const surplus of affected.slice(starts.length)) surplus.isCancelled = true;
  for (const [place, startsAt] of starts.entries()) {
    const changed = { ...structuredClone(fields), startsAt, seriesId };
    const existing = affected[place];
    if (existing) Object.assign(existing, changed, newTitle);
    else addSession(world, account, { ...changed, title: title ?? '' });
  }
}
