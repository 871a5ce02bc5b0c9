import type { TaughtHoursReply } from '@/services/account/types';
import { type Feature, HttpError, signedIn } from '../core/feature';
import type { Account } from '../world/accounts';
import { DAY, HOUR, MINUTE } from '../world/clock';
import { defineTable, type World } from '../world/world';

export interface ClassSession {
  courseSessionId: number;
  memberId: number;
  courseName: string;
  students: string[];
  startsAt: number;
  minutes: number;
  isPaid: boolean;
  isCancelled: boolean;
}

const HELD_CLASSES = { tutor: 14, partner: 30, newhome: 54, institute: 22, autoapply: 6 };
const STUDENTS = ['Aarav Sharma', 'Diya Patel', 'Kabir Singh', 'Saanvi Rao', 'Reyansh Das'];
const AVATAR_COLOUR = '#7986cb';

/** Seeded with held classes only, so that no reminder appears unless somebody schedules a class. */
export const classSessions = defineTable((world): ClassSession[] => {
  if (world.name === 'empty') return [];
  return Object.entries(HELD_CLASSES).flatMap(([name, count]) =>
    Array.from({ length: count }, (_, index) =>
      newClass(world, world.accounts.named(name), {
        startsAt: world.clock.now() - (index + 2) * DAY,
        students: STUDENTS.filter((_, position) => position === index % STUDENTS.length),
        isPaid: index % 7 !== 0,
      }),
    ),
  );
});

export const classes: Feature = {
  endpoints: {
    GET_DASHBOARD_MESSAGE_HOURS_COUNT: signedIn(({ world, account }): TaughtHoursReply => {
      const held = classesOf(world, account).filter((session) => endOf(session) <= world.clock.now());
      return {
        completedPaidTaughtHours: hoursOf(held.filter(({ isPaid }) => isPaid)),
        totalHoursTaught: hoursOf(held),
        totalStudentsTaught: new Set(held.flatMap(({ students }) => students)).size,
        totalClassesTaken: held.length,
      };
    }),

    GET_LIVE_CLASS_DETAILS_FOR_USER: signedIn(({ world, account }) => {
      const now = world.clock.now();
      const [next] = classesOf(world, account)
        .filter((session) => endOf(session) > now && isSameDay(session.startsAt, now))
        .sort((one, other) => one.startsAt - other.startsAt);
      return { liveClassData: next ? { [clockText(next.startsAt)]: [upcomingLiveClass(next)] } : {} };
    }),
  },

  doors: {
    /** {account, startsIn (milliseconds from now), minutes, courseName, students} */
    'POST /dev/classes': ({ world, params }) => {
      const session = newClass(world, world.accounts.named(params.text('account')), {
        startsAt: world.clock.now() + params.number('startsIn', 4 * MINUTE),
        minutes: params.number('minutes'),
        courseName: params.text('courseName') || undefined,
        students: params.json('students'),
      });
      classSessions(world).push(session);
      return session;
    },

    'DELETE /dev/classes/:id': ({ world, params }) => {
      const session = classSessions(world).find((held) => held.courseSessionId === params.number('id'));
      if (!session) throw new HttpError(404, 'No such class');
      session.isCancelled = true;
    },
  },
};

function newClass(
  world: World,
  { memberId }: Account,
  {
    startsAt,
    minutes = 60,
    courseName = 'Class 10 Mathematics',
    students = STUDENTS.slice(0, 1),
    isPaid = true,
  }: Partial<ClassSession> & { startsAt: number },
): ClassSession {
  const courseSessionId = world.nextId('class', 70_001);
  return { courseSessionId, memberId, courseName, students, startsAt, minutes, isPaid, isCancelled: false };
}

function upcomingLiveClass(session: ClassSession) {
  return {
    courseSessionId: session.courseSessionId,
    courseName: session.courseName,
    startTime: clockText(session.startsAt),
    endTime: clockText(endOf(session)),
    attendeeNameString: session.students.join(', '),
    attendeeList: session.students.map((name) => ({ name, imageUrl: AVATAR_COLOUR })),
  };
}

const classesOf = (world: World, account: Account) =>
  classSessions(world).filter(({ memberId, isCancelled }) => memberId === account.memberId && !isCancelled);

const endOf = ({ startsAt, minutes }: ClassSession) => startsAt + minutes * MINUTE;

const hoursOf = (sessions: ClassSession[]) =>
  Math.floor(sessions.reduce((sum, { minutes }) => sum + minutes * MINUTE, 0) / HOUR);

const isSameDay = (one: number, other: number) =>
  new Date(one).toDateString() === new Date(other).toDateString();

/** "04:30pm", in this machine's time zone, which is the browser's too. */
const clockText = (time: number) =>
  new Date(time)
    .toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' })
    .replace(/\s/g, '')
    .toLowerCase();
