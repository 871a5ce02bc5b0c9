import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  attendeesOf,
  type ClassSession,
  classSessions,
  clearAttendance,
  courseOf,
  formatTime,
  groups,
  hoursOf,
  markAttendance,
  requestsOfStudent,
  roundedHours,
  type Student,
  students,
} from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { attendeeItemOf } from '../calendar';
import { attributesOf, sessionOnWire } from './wire';

export const heldClasses: Feature = {
  endpoints: handlers({
    FETCH_COURSE_SESSION_DATA: signedIn(({ world, account, params }) =>
      sessionOnWire(world, account, classSessions.own(world, account, params.number('sessionId'))),
    ),

    FETCH_DETAILS_CONDUCTED_CLASS: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('sessionId'));
      const { recording, summary } = session;
      const courseName = courseOf(world, session).name;
      const listed = attendeesOf(world, session).filter(({ id }) => id === params.number('attendeeId', id));
      return {
        liveClassDetails: {
          sessionId: session.id,
          classConducted: session.wasConducted === true,
          classTitle: session.title,
          topicName: courseName,
          courseTitle: courseName,
          startTime: formatTime(account, session.startsAt, 'YYYY-MM-DDTHH:mm:ss'),
          hours: roundedHours(session.minutes),
          duration: session.minutes,
          recordingsList: Array.from({ length: recording?.parts ?? 0 }, (_, part) => ({ part: part + 1 })),
          isRecordingDeleted: recording?.isDeleted ? 'INACTIVE' : 'ACTIVE',
          testMemberForFreeLiveClass: recording?.isLocked ?? false,
          classSummaryAvailable: summary !== null,
          summarySharedWithStudent: summary?.isShared ?? false,
          sessionAttributeString: attributesOf(world, session),
          attendeeData: listed.map((student) => attendeeOnWire(world, account, session, student)),
        },
      };
    }),

    EDIT_CONDUCTED_CLASS: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('sessionId'));
      if (session.isCancelled) return { success: false, errMsg: 'This class was cancelled.' };
      if (session.startsAt > world.clock.now())
        return { success: false, errMsg: 'This class has not begun yet.' };
      if (!params.flag('classConducted')) {
        clearAttendance(session, false);
        return noClaim('Only a class that was conducted can be claimed.');
      }
      const marks = params.json<{ attendeeId: number | string; isPresent: boolean }[]>('attendees') ?? [];
      // A claim sends its own student alone: the others stay as they were.
      const isPresent = ({ id }: Student) =>
        (
          marks.find(({ attendeeId }) => Number(attendeeId) === id) ??
          session.attendance.find(({ studentId }) => studentId === id)
        )?.isPresent;
      const present = attendeesOf(world, session).filter(isPresent);
      markAttendance(
        world,
        session,
        present.map(({ id }) => id),
      );

      const claimant = students.find(world, account, Number(marks[0]?.attendeeId));
      if (!claimant || !isPresent(claimant))
        return noClaim('A class that the student missed cannot be claimed.');
      if (hoursOf(world, claimant).bought === 0) {
        return { ...noClaim('This student has not paid for any class yet.'), showInfoTab: true };
      }
      if (session.attendance.some(({ studentId, isPaid }) => studentId === claimant.id && isPaid)) {
        return noClaim('This class counts as a paid one already.');
      }
      return { success: true, allowClaim: true };
    }),

    SAVE_CLASS_TITLE: signedIn(({ world, account, params }) => {
      classSessions.own(world, account, params.number('courseSessionId')).title = params.text('classTitle');
      return { success: true };
    }),
  }),
};

const noClaim = (claimErrorMessage: string) => ({ success: true, allowClaim: false, claimErrorMessage });

function attendeeOnWire(world: World, account: Account, session: ClassSession, student: Student) {
  const entry = session.attendance.find(({ studentId }) => studentId === student.id);
  const group = groups.find(world, student, student.groupId);
  const item = attendeeItemOf(world, account, student);
  // Until attendance says otherwise, every student has come to a class that has begun.
  const isInTheRoom =
    session.wasConducted === null && !session.isCancelled && session.startsAt <= world.clock.now();
  return {
    attendeeId: student.id,
    name: item.attendeeName,
    memberId: item.memberId,
    enquiryId: item.enquiryId,
    courseName: item.courseName,
    imageUrl: item.imageUrl,
    isUnlimitedPaidStudent: item.isUnlimitedPaidStudent,
    unreadMessageCount: item.unreadMessageCount,
    batchName: group?.name ?? null,
    batchColour: group?.colour ?? null,
    isPresent: entry?.isPresent ?? false,
    attendedMinutes: entry?.minutes ?? 0,
    classPaid: entry?.isPaid ?? false,
    studentJoined: entry?.isPresent ?? isInTheRoom,
    isPayRequested: requestsOfStudent(world, student).length > 0,
    liveClassId: session.liveClassId,
  };
}
