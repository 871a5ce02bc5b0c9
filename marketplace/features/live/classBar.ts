import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  addSession,
  addStudent,
  atHour,
  attendeesOf,
  type ClassSession,
  classSessions,
  courseFor,
  courseOf,
  endOf,
  enrolledStudents,
  formatTime,
  nth,
  sessionsBetween,
  students,
  sumOf,
  TOPICS,
} from '../../tables';
import type { Account } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import type { World } from '../../world/world';

export const classBar: Feature = {
  endpoints: handlers({
    GET_DASHBOARD_MESSAGE_HOURS_COUNT: signedIn(({ world, account }) => {
      const taught = sessionsBetween(world, account).filter(
        (session) =>
          session.kind === 'CLASS' && session.wasConducted !== false && endOf(session) <= world.clock.now(),
      );
      return {
        completedPaidTaughtHours: wholeHours(
          taught.filter(({ attendance }) => attendance.some(({ isPaid }) => isPaid)),
        ),
        totalHoursTaught: wholeHours(taught),
        totalStudentsTaught: new Set(taught.flatMap((session) => attendeesOf(world, session))).size,
        totalClassesTaken: taught.length,
      };
    }),

    GET_LIVE_CLASS_DETAILS_FOR_USER: signedIn(({ world, account }) => {
      const now = world.clock.now();
      const today = sessionsBetween(world, account, atHour(account, now), atHour(account, now, 24));
      const liveClassData: Record<string, ReturnType<typeof upcomingLiveClass>[]> = {};
      for (const session of today.filter((each) => endOf(each) > now)) {
        const liveClass = upcomingLiveClass(world, account, session);
        liveClassData[liveClass.startTime] = [...(liveClassData[liveClass.startTime] ?? []), liveClass];
      }
      return { liveClassData };
    }),
  }),

  doors: {
    /** {account, startsIn (milliseconds from now), and any fields of a session}. Without invitees it gets one. */
    'POST /dev/classes': ({ world, params }) => {
      const { account: _name, startsIn: _startsIn, ...fields } = params.all;
      const account = world.accounts.named(params.text('account'));
      const student =
        students.find(world, account, params.json<number[]>('studentIds')?.[0]) ?? anyStudent(world, account);
      const session = addSession(world, account, {
        courseId: student.courseId,
        studentIds: 'groupIds' in fields ? [] : [student.id],
        startsAt: world.clock.now() + params.number('startsIn', 4 * MINUTE),
        ...fields,
      });
      return { ...session, courseSessionId: session.id };
    },

    'DELETE /dev/classes/:id': ({ world, params }) => {
      classSessions.withId(world, params.number('id')).isCancelled = true;
    },
  },
};

function anyStudent(world: World, account: Account) {
  const courseId = courseFor(world, account, nth(TOPICS, 0).topic).id;
  return (
    enrolledStudents(world, account).find(({ hasJoined, isArchived }) => hasJoined && !isArchived) ??
    addStudent(world, account, { name: 'Aarav Sharma', courseId, hasJoined: true })
  );
}

function upcomingLiveClass(world: World, account: Account, session: ClassSession) {
  const attendeeList = attendeesOf(world, session).map(({ person }) => person);
  return {
    courseSessionId: session.id,
    courseName: courseOf(world, session).name,
    startTime: formatTime(account, session.startsAt, 'hh:mma'),
    endTime: formatTime(account, endOf(session), 'hh:mma'),
    attendeeNameString: attendeeList.map(({ name }) => name).join(', '),
    attendeeList: attendeeList.map(({ imageUrl }) => ({ imageUrl })),
  };
}

const wholeHours = (sessions: ClassSession[]) => Math.floor(sumOf(sessions, ({ minutes }) => minutes) / 60);
