import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  type Attendance,
  type ClaimStatus,
  type ClassSession,
  classSessions,
  courseOf,
  endOf,
  formatTime,
  hoursOf,
  isHeading,
  requestsOfStudent,
  roundedHours,
  type Student,
  sessionsOfStudent,
  students,
  unitsOfStudent,
  zoned,
} from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';
import { keeper } from '../plans/storage';
import { courseHoursOf } from './standing';

const DURATION_TYPES = { PER_HOUR: 'Hours', PER_MONTH: 'Months', PER_COURSE: 'Course' };

const CLAIM_CODES: Record<ClaimStatus, string> = {
  SUBMITTED: 'CLAIM_SUBMITTED',
  STUDENT_DISPUTED: 'CLAIM_DISPUTED',
  STUDENT_ACCEPTED: 'CLAIM_ACCEPTED',
  ADMIN_ACCEPTED: 'CLAIM_ACCEPTED',
  AUTO_ACCEPTED: 'CLAIM_ACCEPTED',
  ADMIN_REJECTED: 'CLAIM_REJECTED',
};

const recorder = defineAccountFields(
  { needsPlanForRecordings: false },
  { autoapply: { needsPlanForRecordings: true } },
);

/** The attendance entries whose student may not play the class's recording. */
const lockedRecordings = defineTable(() => new Set<number>());

export const studentSchedule: Feature = {
  endpoints: handlers({
    COURSE_SUMMARY: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('attendeeId'));
      const hours = courseHoursOf(world, student);
      return {
        courseDetails: {
          classesCompleted: hours.completed,
          totalClasses: hours.paid,
          durationType: DURATION_TYPES[requestsOfStudent(world, student).at(-1)?.pricing ?? 'PER_HOUR'],
          zeroPaidHours: hours.hasNoneLeft,
          isStudentDeletedOrClosed: student.isAccountClosed,
        },
      };
    }),

    FETCH_PAST_ACTIVITIES: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('attendeeId'));
      const { autoDeleteRegularRecordings, deleteRegularRecordingsDuration } = keeper(account);
      return {
        pastActivities: sessionsOfStudent(world, student)
          .filter((session) => isOver(world, session))
          .reverse()
          .map((session) => activityOf(world, account, student, session)),
        autoDeleteRegularRecordings,
        deleteRegularRecordingsDuration,
        testMemberForAccessRecording: recorder(account).needsPlanForRecordings,
      };
    }),

    FETCH_UPCOMING_ACTIVITES: signedIn(({ world, account, params }) => {
      const student = students.own(world, account, params.number('attendeeId'));
      return {
        upcomingActivities: sessionsOfStudent(world, student)
          .filter((session) => !session.isCancelled && !isOver(world, session))
          .map((session) => activityOf(world, account, student, session)),
      };
    }),

    RESCHEDULE_CLASS: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('sessionId'));
      if (!params.flag('cancelClass'))
        return { success: false, message: 'Please move the class on its own page.' };
      if (isOver(world, session)) return { success: false, message: 'This class is over.' };
      session.isCancelled = true;
      return { success: true };
    }),

    LOCK_UNLOCK_ALL_CONTENT: signedIn(({ world, account, params }) => {
      const units = unitsOfStudent(world, students.own(world, account, params.number('attendeeId')));
      for (const unit of units) if (!isHeading(unit)) unit.isLocked = params.text('action') === 'LOCK';
      return { success: true };
    }),

    LOCK_UNLOCK_RECORDING: signedIn(({ world, account, params }) => {
      const id = params.number('id', 0);
      const isOwn = classSessions
        .of(world, account)
        .some(({ attendance }) => attendance.some((entry) => entry.id === id));
      if (!isOwn) throw new HttpError(404, 'No such recording');
      lockedRecordings(world)[params.text('action') === 'LOCK' ? 'add' : 'delete'](id);
      return { success: true };
    }),
  }),
};

/** What the content of a student's course says of their recordings. */
export function recordingFieldsOf(world: World, account: Account, student: Student) {
  const newRecordingList = sessionsOfStudent(world, student)
    .reverse()
    .flatMap((session) => {
      const entry = entryOf(student, session);
      if (!entry || session.recording?.isDeleted !== false) return [];
      return {
        sessionId: session.id,
        classTitle: session.title,
        classTime: formatTime(account, session.startsAt, 'ddd, D MMM YYYY hh:mma'),
        duration: session.minutes,
        totalDuration: session.minutes,
        liveClassId: session.liveClassId,
        liveClassAttendeeId: entry.id,
        recordingLocked: lockedRecordings(world).has(entry.id),
        isChatAvailable: true,
      };
    });
  return { newRecordingList, testForAccessRecording: recorder(account).needsPlanForRecordings };
}

const isOver = (world: World, session: ClassSession) =>
  session.wasConducted !== null || endOf(session) <= world.clock.now();

const entryOf = (student: Student, { attendance }: ClassSession) =>
  attendance.find(({ studentId }) => studentId === student.id);

function activityOf(world: World, account: Account, student: Student, session: ClassSession) {
  const { recording } = session;
  const entry = entryOf(student, session);
  const isPast = isOver(world, session);
  const held = entry ? (entry.isPresent ? 'Completed' : 'Absent') : 'Pending';
  return {
    sessionId: session.id,
    startTime: formatTime(account, session.startsAt, 'YYYY-MM-DDTHH:mm:ss'),
    endTime: formatTime(account, endOf(session), 'YYYY-MM-DDTHH:mm:ss'),
    timezone: zoned(account).timeZone,
    status: session.isCancelled ? 'Cancelled' : isPast ? held : 'Upcoming',
    showButton: isPast && !session.isCancelled ? buttonOf(session, entry) : null,
    attendedDuration: entry?.isPresent ? entry.minutes : null,
    hours: roundedHours(session.minutes),
    classPaid: entry ? entry.isPaid : !isPast && hoursOf(world, student).left > 0,
    noPayment: session.kind !== 'CLASS',
    classTitle: session.title,
    courseTitle: courseOf(world, session).name,
    liveClassId: session.liveClassId,
    isRecordingAvailable: recording !== null,
    isRecordingDeleted: recording?.isDeleted ? 'INACTIVE' : 'ACTIVE',
    isChatAvailable: recording !== null,
    classSummaryAvailable: session.summary !== null,
    sessionAttendeeInfo: entry?.id,
  };
}

function buttonOf({ kind }: ClassSession, entry: Attendance | undefined) {
  if (entry?.claim) return CLAIM_CODES[entry.claim.status];
  return kind === 'CLASS' && entry?.isPresent && !entry.isPaid ? 'CLAIM_CLASS_PAID' : 'EDIT_ATTENDANCE';
}
