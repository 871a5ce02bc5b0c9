import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  attendeesOf,
  type ClaimStatus,
  type ClassSession,
  classSessions,
  clearAttendance,
  courseOf,
  endOf,
  formatTime,
  hoursOf,
  markAttendance,
  recordingUrlsOf,
  roundedHours,
  sessionsBetween,
  students,
} from '../../tables';
import { type Account, fullName } from '../../world/accounts';
import type { World } from '../../world/world';
import { findLiveClass, timingsOf } from './launch';

export const afterClass: Feature = {
  endpoints: handlers({
    FETCH_PENDING_ATTENDANCE_DATA: signedIn(({ world, account }) =>
      sessionsBetween(world, account)
        .filter((session) => isPending(world, session))
        .reverse()
        .map((session) => ({
          session_id: session.id,
          title: session.title || courseOf(world, session).name,
          startTime: new Date(session.startsAt).toISOString(),
          endTime: new Date(endOf(session)).toISOString(),
          attendees: attendeesOf(world, session).map(({ id, person }) => {
            const [firstName, ...others] = person.name.split(' ');
            return { attendeeId: id, firstName, lastName: others.join(' ') };
          }),
        })),
    ),

    MARK_CLASS_ATTENDANCE: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('session'));
      if (session.isCancelled || endOf(session) > world.clock.now())
        return refusal('This class has not been held.');
      const marks = params.json<{ attendee_id: number; status: boolean }[]>('attendees') ?? [];
      const presentIds = marks.filter(({ status }) => status).map((mark) => Number(mark.attendee_id));
      if (params.text('status') === 'Completed') markAttendance(world, session, presentIds);
      else clearAttendance(session, false);
      return { success: true };
    }),

    REMOVE_CLASS_ATTENDANCE: signedIn(({ world, account, params }) => {
      clearAttendance(classSessions.own(world, account, params.number('session')), null);
      return { success: true };
    }),

    GET_PAID_CLAIM_DETAILS: signedIn(({ world, account, params }) => {
      const { session, entry } = placeOf(world, account, params.number('sessionAttendeeId'));
      if (!entry.claim) throw new HttpError(404, 'No such claim');
      return {
        claimStatus: entry.claim.status,
        topicName: courseOf(world, session).name,
        classDay: formatTime(account, session.startsAt, 'dddd, DD MMM YYYY'),
        startTime: formatTime(account, session.startsAt, 'hh:mma'),
        classDuration: session.minutes,
        roundedHours: roundedHours(session.minutes),
        submitDate: formatTime(account, entry.claim.submittedAt, 'DD MMM YYYY'),
        rejectReason: entry.claim.rejectReason,
      };
    }),

    RAISE_PAID_CLAIM: signedIn(({ world, account, params }) => {
      const { entry } = placeOf(world, account, params.number('sessionAttendeeId'));
      const reason = params.text('reason');
      if (entry.claim) return refusal('This class has been claimed already.');
      if (entry.isPaid) return refusal('This class counts as a paid one already.');
      if (!entry.isPresent || hoursOf(world, students.own(world, account, entry.studentId)).bought === 0) {
        return refusal('This class cannot be claimed.');
      }
      if (reason === '') return refusal('Please enter a reason');
      entry.claim = { status: 'SUBMITTED', reason, submittedAt: world.clock.now() };
      return { success: true };
    }),

    FETCH_CLASS_SUMMARY: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('sessionId'));
      if (!session.summary) return { success: true, classSummaryAvailable: false };
      return {
        success: true,
        classSummaryAvailable: true,
        summary: session.summary.text,
        summarySharedWithStudent: session.summary.isShared,
        session: { startTime: new Date(session.startsAt).toISOString() },
        displayData: {
          time: timingsOf(account, session),
          attendees: attendeesOf(world, session).map(({ person }) => person.name),
        },
      };
    }),

    SAVE_AND_SHARE_CLASS_SUMMARY: signedIn(shareSummary),
    UPDATE_CLASS_SUMMARY: signedIn(shareSummary),

    FETCH_COURSE_LIVE_CLASS_DATA: signedIn((call) => ({
      recordingUrlList: recordingUrlsOf(call.world, recordedClass(call)),
    })),

    FETCH_RECORDING_DETAILS: signedIn((call) => {
      const session = recordedClass(call);
      const tutor = fullName(call.account);
      const questions = attendeesOf(call.world, session).flatMap(({ person }) => [
        { messageBy: person.name, message: 'Could you show the last step again?' },
        { messageBy: tutor, message: `Of course, ${person.name}. Have a look at the board.` },
      ]);
      const welcome = { messageBy: tutor, message: 'Welcome! Can everyone hear me?' };
      return { response: { chats: session.recording ? [welcome, ...questions] : [] } };
    }),
  }),

  doors: {
    /** {account, status, rejectReason}: the student or the staff decide. The id is the `sessionAttendeeInfo`. */
    'PATCH /dev/claims/:id': ({ world, params }) => {
      const { entry } = placeOf(world, world.accounts.named(params.text('account')), params.number('id'));
      if (!entry.claim) throw new HttpError(404, 'No such claim');
      const status = params.text('status') as ClaimStatus;
      entry.claim = { ...entry.claim, status, rejectReason: params.text('rejectReason') || undefined };
      entry.isPaid = status.endsWith('_ACCEPTED');
    },
  },
};

const refusal = (message: string) => ({ success: false, message });

const isPending = (world: World, session: ClassSession) =>
  session.kind === 'CLASS' && session.wasConducted === null && endOf(session) <= world.clock.now();

function placeOf(world: World, account: Account, id: number | undefined) {
  for (const session of classSessions.of(world, account)) {
    const entry = session.attendance.find((each) => each.id === id);
    if (entry) return { session, entry };
  }
  throw new HttpError(404, 'No such attendee');
}

function recordedClass({ world, account, params }: MemberCall) {
  const session = findLiveClass(world, account, params.number('id'));
  if (!session) throw new HttpError(404, 'No such class');
  return session;
}

function shareSummary({ world, account, params }: MemberCall) {
  const session = classSessions.own(world, account, params.number('sessionId'));
  if (!session.summary) return refusal('This class has no summary.');
  session.summary = { text: params.text('summary'), isShared: true };
  return { success: true };
}
