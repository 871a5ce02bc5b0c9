import type { Account } from '../world/accounts';
import { MINUTE } from '../world/clock';
import type { World } from '../world/world';
import { type Group, groups, membersOf } from './groups';
import { defineRows, type Owner, type Row } from './rows';
import { type Student, students } from './students';
import { atHour, daysLater, weekdayOf } from './timeZone';

/** One occurrence of anything in the calendar. Its id travels as `sessionId` and `courseSessionId`. */
export interface ClassSession extends Row {
  /** A demo and a trial class are one thing. */
  kind: 'CLASS' | 'DEMO' | 'GROUP_DEMO' | 'MASTER_CLASS';
  liveClassId: number;
  courseId: number;
  seriesId: number | null;
  title: string;
  description: string;
  startsAt: number;
  minutes: number;
  /** Those invited one by one; `attendeesOf` adds the groups' members. */
  studentIds: number[];
  groupIds: number[];
  /** The places of a class that any student may join; null when it is for the invited only. */
  seats: number | null;
  /** False while a demo that the student booked waits for the provider. */
  isAccepted: boolean;
  isCancelled: boolean;
  /** Null until the provider has said whether it took place. Set by `markAttendance`. */
  wasConducted: boolean | null;
  attendance: Attendance[];
  recording: { parts: number; isDeleted: boolean; isLocked: boolean } | null;
  summary: { text: string; isShared: boolean } | null;
}

/** One student at one class. Its id travels as `sessionAttendeeInfo`. */
export interface Attendance {
  id: number;
  studentId: number;
  isPresent: boolean;
  minutes: number;
  /** It uses up hours that the student bought. Whoever grants a claim sets it. */
  isPaid: boolean;
  claim: { status: ClaimStatus; reason: string; submittedAt: number; rejectReason?: string } | null;
}

export type ClaimStatus =
  | 'SUBMITTED'
  | 'STUDENT_DISPUTED'
  | 'STUDENT_ACCEPTED'
  | 'ADMIN_ACCEPTED'
  | 'AUTO_ACCEPTED'
  | 'ADMIN_REJECTED';

/** The rule by which weekly classes were made. The classes themselves are the sessions with its id. */
export interface Series extends Row {
  /** "MONDAY" to "SUNDAY". */
  days: string[];
  /** `until` is any instant of the last day. */
  end: { count: number } | { until: number };
}

export const classSessions = defineRows<ClassSession>('class', 70_001);
export const classSeries = defineRows<Series>('series', 68_001);

const LONGEST_SERIES_DAYS = 2 * 365;

type NewSession = Pick<ClassSession, 'courseId' | 'startsAt'> & Partial<Omit<ClassSession, keyof Row>>;

export function addSession(world: World, owner: Owner, fields: NewSession): ClassSession {
  return classSessions.add(world, owner, {
    kind: 'CLASS',
    seriesId: null,
    title: '',
    description: '',
    minutes: 60,
    studentIds: [],
    groupIds: [],
    seats: null,
    isAccepted: true,
    isCancelled: false,
    wasConducted: null,
    attendance: [],
    recording: null,
    summary: null,
    ...structuredClone(fields),
    liveClassId: world.nextId('live class', 900_001),
  });
}

/** One on each of the weekdays from `from` on, at its time of day. */
export function seriesStarts(account: Account, { days, end }: Omit<Series, keyof Row>, from: number) {
  const starts: number[] = [];
  const endsBefore = 'until' in end ? atHour(account, end.until, 24) : Infinity;
  for (let day = 0; day < LONGEST_SERIES_DAYS; day++) {
    const startsAt = daysLater(account, from, day);
    if (startsAt >= endsBefore || ('count' in end && starts.length >= end.count)) break;
    if (days.includes(weekdayOf(account, startsAt))) starts.push(startsAt);
  }
  return starts;
}

/** Empty when no day fits. */
export function addSeries(
  world: World,
  account: Account,
  { days, end }: Omit<Series, keyof Row>,
  fields: NewSession,
): ClassSession[] {
  const starts = seriesStarts(account, { days, end }, fields.startsAt);
  if (starts.length === 0) return [];
  const seriesId = classSeries.add(world, account, { days, end }).id;
  return starts.map((startsAt) => addSession(world, account, { ...fields, startsAt, seriesId }));
}

export const endOf = ({ startsAt, minutes }: ClassSession) => startsAt + minutes * MINUTE;

/** What a class of that length counts for in fees: the nearest quarter of an hour. */
export const roundedHours = (minutes: number) => Math.round(minutes / 15) / 4;

const byStart = (one: ClassSession, other: ClassSession) => one.startsAt - other.startsAt;

/** Those that start in the range, `to` left out, without the cancelled ones; the earliest first. */
export const sessionsBetween = (world: World, owner: Owner, from = -Infinity, to = Infinity) =>
  classSessions
    .of(world, owner)
    .filter(({ startsAt, isCancelled }) => !isCancelled && startsAt >= from && startsAt < to)
    .sort(byStart);

/** With the cancelled ones; the earliest first. */
export const sessionsOfStudent = (world: World, student: Student) =>
  classSessions
    .of(world, student)
    .filter((session) => attends(student, session))
    .sort(byStart);

/** Each once, groups expanded. */
export const attendeesOf = (world: World, session: ClassSession) =>
  students.of(world, session).filter((student) => attends(student, session));

/** Once attendance is marked it says who belonged to the class, whatever becomes of the groups. */
function attends({ id, groupId, isArchived }: Student, session: ClassSession) {
  if (session.wasConducted) return session.attendance.some(({ studentId }) => studentId === id);
  if (session.studentIds.includes(id)) return true;
  return groupId !== null && !isArchived && session.groupIds.includes(groupId);
}

/** Its members keep their classes, as students invited one by one. */
export function removeGroup(world: World, group: Group) {
  const memberIds = membersOf(world, group).map(({ id }) => id);
  for (const session of classSessions.of(world, group)) {
    if (!session.groupIds.includes(group.id)) continue;
    session.groupIds = session.groupIds.filter((id) => id !== group.id);
    session.studentIds = [...new Set([...session.studentIds, ...memberIds])];
  }
  for (const student of students.of(world, group)) if (student.groupId === group.id) student.groupId = null;
  groups.remove(world, group);
}
