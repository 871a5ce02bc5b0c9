import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  addressOfUnit,
  courseUnits,
  formatTime,
  platformAttendeeIdOf,
  platformUnitsOf,
  progressOf,
  students,
  type Unit,
  unitsOfStudent,
} from '../../tables';
import type { Account } from '../../world/accounts';
import { recordingFieldsOf } from '../students/schedule';

export const courseContent: Feature = {
  endpoints: handlers({
    GET_TUTOR_PROGRESS_LIST: signedIn(({ world, account }) => ({
      attendee: { id: platformAttendeeIdOf(account) },
      progressPercent: progressOf(platformUnitsOf(world, account)).progress,
    })),

    FETCH_COURSE_DETAIL: signedIn(({ world, account, params }) => {
      const attendeeId = params.number('attendeeId');
      const student =
        attendeeId === platformAttendeeIdOf(account) ? undefined : students.own(world, account, attendeeId);
      const units = student ? unitsOfStudent(world, student) : platformUnitsOf(world, account);
      return {
        ...progressOf(units),
        ...(student && recordingFieldsOf(world, account, student)),
        courseSequence: student ? 'MANUAL' : 'SEQUENTIAL',
        courseProgressData: units.map((unit) => unitItemOf(account, unit)),
      };
    }),

    FETCH_COURSE_CONTENT_DETAIL: signedIn(({ world, account, params }) => {
      const unit = courseUnits.own(world, account, params.number('progressId'));
      return {
        url: addressOfUnit(world, unit),
        contentType: unit.address.endsWith('.pdf') ? 'application/pdf' : 'text/html',
        showMarkCompleteCTA: isOwn(account, unit) && !unit.isCompleted,
      };
    }),

    MARK_COURSE_UNIT_COMPLETE: signedIn(({ world, account, params }) => {
      const unit = courseUnits.own(world, account, params.number('progressId'));
      if (!isOwn(account, unit))
        return { success: false, message: 'Only the student can complete this unit.' };
      unit.isCompleted = true;
      return { success: true };
    }),

    LOCK_UNLOCK_CONTENT: signedIn(({ world, account, params }) => {
      const unit = courseUnits.own(world, account, params.number('courseProgressId'));
      if (isOwn(account, unit)) return { success: false, message: 'This unit cannot be locked.' };
      unit.isLocked = params.text('action') === 'LOCK';
      return { success: true };
    }),
  }),
};

const isOwn = (account: Account, unit: Unit) => unit.attendeeId === platformAttendeeIdOf(account);

function unitItemOf(account: Account, unit: Unit) {
  const { id, type, name, dueAt, isLocked } = unit;
  const isClass = type === 'InstructorClass';
  return {
    id,
    unitId: id,
    type,
    name,
    dueDate: dueAt === null ? null : formatTime(account, dueAt, 'D MMM YYYY'),
    status: unit.isCompleted ? 'COMPLETED' : isLocked ? 'LOCKED' : 'PENDING',
    locked: isLocked,
    sharedViaChat: unit.isSharedViaChat,
    duration: isClass ? 60 : undefined,
    startTime: isClass && dueAt !== null ? formatTime(account, dueAt, 'D MMM, hh:mma') : undefined,
  };
}
