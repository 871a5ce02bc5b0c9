import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  attendeesOf,
  type ClassSession,
  classSessions,
  courseOf,
  endOf,
  formatTime,
  markAttendance,
  roundedHours,
  sessionsBetween,
} from '../../tables';
import { type Account, defineAccountFields, fullName } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import { defineTable, type World } from '../../world/world';
import { attendeeItemOf, launchUrlOf } from '../calendar';
import { attributesOf } from '../class-scheduling/wire';
import { bookedTrainingOf } from '../partnership/bookings';

const teacher = defineAccountFields(
  {
    /** "HMS" is the other meeting provider; with "FAILING" no class can be set up. */
    classProvider: 'MEETING' as 'MEETING' | 'HMS' | 'FAILING',
    /** Null for a provider without a monthly limit. */
    freeClassesPerMonth: null as number | null,
  },
  { free: { freeClassesPerMonth: 10 } },
);

/** The meetings that were asked about, by live class. One is set up for one start time. */
const rooms = defineTable(() => new Map<number, { sessionId: number; startsAt: number }>());

export const liveClasses: Feature = {
  endpoints: handlers({
    FETCH_LIVE_CLASS_DETAILS: signedIn(({ world, account, params }) => {
      const session = params.number('id')
        ? findLiveClass(world, account, params.number('id'))
        : classSessions.find(world, account, params.number('sessionId'));
      if (!session) return { success: false };
      setUpRoom(world, session);
      return { success: true, classData: classDataOf(world, account, session) };
    }),

    SETUP_LIVE_CLASS: signedIn(({ world, account, params }) => {
      const session = findLiveClass(world, account, params.number('id'));
      if (!session) throw new HttpError(404, 'No such class');
      setUpRoom(world, session);
      const { liveClassId } = session;
      if (liveClassId !== params.number('id')) return { classRescheduled: true, liveClassId };

      const classStatus = statusOf(world, account, session);
      if (!classStatus.endsWith('JOIN_BUTTON')) return { classStatus };
      if (classStatus === 'SHOW_JOIN_BUTTON') holdClass(world, account, session);
      const { classProvider } = teacher(account);
      const host = { classStatus, classProvider, userName: fullName(account) };
      if (classProvider === 'HMS') return { ...host, roomCode: `room-${liveClassId}` };
      const url = launchUrlOf(world, session);
      return { ...host, ...meetingOf(liveClassId), startUrl: url, launchUrl: url };
    }),
  }),
};

export const meetingOf = (id: number) => ({ meetingNumber: `8800${id}`, zakToken: `host-of-${id}` });

/** Also by an id that the class had before it was moved. */
export function findLiveClass(world: World, account: Account, id: number | undefined) {
  return (
    classSessions.find(world, account, rooms(world).get(id ?? 0)?.sessionId) ??
    [...classSessions.of(world, account), bookedTrainingOf(world, account)].find(
      (session) => session && session.liveClassId === id,
    )
  );
}

/** A class that was moved, by whichever feature, gets a new room and with it a new id. */
function setUpRoom(world: World, session: ClassSession) {
  const room = rooms(world).get(session.liveClassId);
  if (room && room.startsAt !== session.startsAt) session.liveClassId = world.nextId('live class', 900_001);
  rooms(world).set(session.liveClassId, { sessionId: session.id, startsAt: session.startsAt });
}

/**
 * The meeting provider would tell who came. Here a class is conducted, with all its students, if the provider had the
 * launcher open while it ran. What they say of it themselves stands.
 */
function holdClass(world: World, account: Account, session: ClassSession) {
  const { id, startsAt } = session;
  if (!classSessions.find(world, account, id)) return;
  world.clock.at(endOf(session), () => {
    if (session.wasConducted !== null || session.isCancelled || session.startsAt !== startsAt) return;
    const students = attendeesOf(world, session);
    markAttendance(
      world,
      session,
      students.map(({ id }) => id),
    );
  });
}

function statusOf(world: World, account: Account, session: ClassSession) {
  const now = world.clock.now();
  if (session.isCancelled) return 'CLASS_CANCELLED';
  if (now >= endOf(session)) return 'SHOW_CLASS_ENDED';
  if (teacher(account).classProvider === 'FAILING') return 'SHOW_FAILURE_TO_SETUP_CLASS';
  if (now >= session.startsAt) return 'SHOW_JOIN_BUTTON';
  return now >= session.startsAt - 5 * MINUTE ? 'SHOW_TIMER_AND_JOIN_BUTTON' : 'SHOW_TIMER';
}

export const timingsOf = (account: Account, session: ClassSession) =>
  [session.startsAt, endOf(session)].map((instant) => formatTime(account, instant, 'hh:mm A')).join(' - ');

function classDataOf(world: World, account: Account, session: ClassSession) {
  const { kind, startsAt } = session;
  const limit = teacher(account).freeClassesPerMonth;
  return {
    liveClassId: session.liveClassId,
    sessionId: session.id,
    courseTitle: courseOf(world, session).name,
    isTrialClass: kind === 'DEMO' || kind === 'GROUP_DEMO',
    isWebinar: kind === 'MASTER_CLASS',
    sessionAttributeString: attributesOf(world, session),
    classTimingDayDate: formatTime(account, startsAt, 'dddd, DD MMM YYYY'),
    classTimings: timingsOf(account, session),
    hours: roundedHours(session.minutes),
    startTime: new Date(startsAt).toISOString(),
    endTime: new Date(endOf(session)).toISOString(),
    endTimeAfter20Min: formatTime(account, endOf(session) + 20 * MINUTE, 'hh:mm A'),
    attendeeList: attendeeListOf(world, account, session),
    testMemberForFreeLiveClass: limit !== null,
    maxRegularClassesPerMonth: limit,
    totalFreeRegularClassesTaughtinThisMonth: limit === null ? null : taughtThisMonth(world, account),
  };
}

function attendeeListOf(world: World, account: Account, session: ClassSession) {
  // In the partners' training it is the member who learns.
  if (session === bookedTrainingOf(world, account)) {
    return [{ attendeeName: fullName(account), memberId: account.memberId }];
  }
  return attendeesOf(world, session).map((student) => {
    const item = attendeeItemOf(world, account, student, session);
    const { attendeeName, imageUrl, attendeeUrl, memberId, enquiryId, phoneNumber: phone } = item;
    const isUnlimitedPaidStudent = student.hasUnlimitedMembership;
    return { attendeeName, imageUrl, attendeeUrl, memberId, enquiryId, phone, isUnlimitedPaidStudent };
  });
}

function taughtThisMonth(world: World, account: Account) {
  const now = world.clock.now();
  const monthOf = (instant: number) => formatTime(account, instant, 'YYYY-MM');
  return sessionsBetween(world, account, -Infinity, now).filter(
    (session) =>
      session.kind === 'CLASS' && session.wasConducted && monthOf(session.startsAt) === monthOf(now),
  ).length;
}
