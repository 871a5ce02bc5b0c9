import type { Account } from '../../world/accounts';
import { DAY } from '../../world/clock';
import type { World } from '../../world/world';
import { clearAttendance, markAttendance } from '../attendance';
import { addSeries, addSession, attendeesOf, type ClaimStatus, type ClassSession } from '../classSessions';
import type { Student } from '../students';
import { atHour, daysLater } from '../timeZone';
import type { Cast } from './students';

// Each kind has its own hour, so that nothing overlaps: demos take 11 to 14 and 17, the busy world 7 to 14.
// Nothing is on the world's first day: a class about to start would raise its bar over every screen.

const UNMARKED = 3;
const TITLES = ['Revision & doubts', '', 'Practice paper 2', ''];
const SUMMARY = 'We went through the homework and solved ten new problems.\nNext time: a short test.';

const alone = ({ id, courseId }: Student) => ({ courseId, studentIds: [id] });
const together = ({ group }: Cast) => ({ courseId: group.courseId, groupIds: [group.id] });
const timesOf = (world: World, account: Account) => (days: number, hour: number) =>
  atHour(account, daysLater(account, world.clock.now(), days), hour);

/** One a day. The latest few wait for their attendance. */
export function seedPastClasses(world: World, account: Account, cast: Cast, taught: number) {
  const at = timesOf(world, account);
  const marked: ClassSession[] = [];
  for (let age = taught - 1; age >= 0; age--) {
    const invited =
      age % 3 === 0 ? alone(cast.onCourse) : age % 3 === 1 ? together(cast) : alone(cast.monthly);
    const title = TITLES[age % TITLES.length] ?? '';
    const session = addSession(world, account, { ...invited, title, startsAt: at(-age - 1, 15) });
    if (age < UNMARKED) continue;
    const attendees = attendeesOf(world, session).map(({ id }) => id);
    markAttendance(world, session, age % 6 === 1 ? attendees.slice(0, -1) : attendees);
    session.recording = { parts: 2, isDeleted: age % 9 === 0, isLocked: age % 8 === 0 };
    if (age % 3 === 0) session.summary = { text: SUMMARY, isShared: age % 2 === 0 };
    marked.push(session);
  }
  seedClaims(marked);

  const missed = alone(cast.onCourse);
  clearAttendance(addSession(world, account, { ...missed, startsAt: at(-4, 16) }), false);
  addSession(world, account, { ...missed, startsAt: at(-5, 16), isCancelled: true });
  const master = addSession(world, account, { ...masterClass(cast), startsAt: at(-6, 20) });
  markAttendance(world, master, master.studentIds.slice(1));
  master.recording = { parts: 1, isDeleted: false, isLocked: false };
}

function seedClaims(sessions: ClassSession[]) {
  const granted: ClaimStatus[] = ['STUDENT_ACCEPTED', 'ADMIN_ACCEPTED', 'AUTO_ACCEPTED'];
  const notGranted: ClaimStatus[] = ['ADMIN_REJECTED', 'STUDENT_DISPUTED', 'SUBMITTED'];
  for (const { attendance, startsAt } of sessions) {
    for (const entry of attendance.filter(({ isPresent }) => isPresent)) {
      const status = (entry.isPaid ? granted : notGranted).shift();
      if (!status) continue;
      const rejectReason = status === 'ADMIN_REJECTED' ? 'The class was agreed as a free one.' : undefined;
      entry.claim = { status, reason: 'It was held as planned.', submittedAt: startsAt + DAY, rejectReason };
    }
  }
}

export function seedComingClasses(world: World, account: Account, cast: Cast) {
  const at = timesOf(world, account);
  addSeries(
    world,
    account,
    { days: ['MONDAY', 'WEDNESDAY', 'FRIDAY'], end: { count: 12 } },
    { ...alone(cast.onCourse), startsAt: at(1, 15) },
  );
  addSeries(
    world,
    account,
    { days: ['TUESDAY', 'SATURDAY'], end: { until: at(28, 0) } },
    { ...together(cast), title: 'Board revision', startsAt: at(1, 18), minutes: 90 },
  );
  addSession(world, account, { ...alone(cast.monthly), startsAt: at(1, 16) });
  addSession(world, account, {
    ...together(cast),
    studentIds: [cast.invited.id],
    title: 'How to solve a whole paper in time',
    description: 'An open class: bring last year’s paper and your questions.',
    seats: 10,
    startsAt: at(2, 16),
  });
  const { courseId } = cast.speaker;
  addSession(world, account, { kind: 'GROUP_DEMO', courseId, seats: 5, startsAt: at(3, 16), minutes: 30 });
  addSession(world, account, { ...masterClass(cast), startsAt: at(4, 20) });
}

const masterClass = ({ speaker, others }: Cast) => ({
  kind: 'MASTER_CLASS' as const,
  courseId: speaker.courseId,
  title: 'Speak with confidence in ten days',
  seats: 50,
  studentIds: others.filter(({ courseId }) => courseId === speaker.courseId).map(({ id }) => id),
});
