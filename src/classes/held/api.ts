import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import {
  anything,
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { oneOrZero, readSessionEvent } from '../records';

export type HeldAttendee = ValueOf<typeof readAttendee>;
export type ConductedClassDetails = ValueOf<typeof readDetails>;
export type AttendanceReply = ValueOf<typeof server.rows.EDIT_CONDUCTED_CLASS>;
export type Attendance = { classConducted: boolean; attendees?: { attendeeId: Id; isPresent: boolean }[] };

const readAttendee = record({
  attendeeId: required(textOrNumber),
  name: text,
  imageUrl: text,
  isUnlimitedPaidStudent: oneOrZero,
  batchName: text,
  batchColour: text,
  courseName: text,
  isPresent: flag,
  attendedMinutes: number,
  /** The class counted as a paid one for this student. */
  classPaid: flag,
  studentJoined: flag,
  isPayRequested: flag,
  memberId: textOrNumber,
  enquiryId: textOrNumber,
  unreadMessageCount: number,
  liveClassId: textOrNumber,
});

const readDetails = record({
  sessionId: textOrNumber,
  classConducted: flag,
  classTitle: text,
  topicName: text,
  courseTitle: text,
  startTime: textOrNumber,
  /** What the class counts for in the fees. */
  hours: number,
  /** In minutes. */
  duration: number,
  recordingsList: list(anything),
  /** "INACTIVE" once it is deleted. */
  isRecordingDeleted: text,
  /** Recordings play only with an active membership. */
  testMemberForFreeLiveClass: flag,
  classSummaryAvailable: flag,
  summarySharedWithStudent: flag,
  sessionAttributeString: list(text),
  attendeeData: list(readAttendee),
});

export const server = requestsOf({
  FETCH_COURSE_SESSION_DATA: readSessionEvent,
  FETCH_DETAILS_CONDUCTED_CLASS: record({ liveClassDetails: required(readDetails) }),
  EDIT_CONDUCTED_CLASS: replyWith({ allowClaim: flag, claimErrorMessage: text, showInfoTab: flag }),
});

export const loadSessionEvent = (sessionId: Id) => server.get('FETCH_COURSE_SESSION_DATA', { sessionId });

/** With an `attendeeId`, that student alone is listed. */
export async function loadHeldClass(sessionId: Id, attendeeId?: Id) {
  const params = attendeeId === undefined ? { sessionId } : { sessionId, attendeeId };
  return (await server.get('FETCH_DETAILS_CONDUCTED_CLASS', params)).liveClassDetails;
}

export const saveAttendance = async (sessionId: Id, attendance: Attendance) =>
  doneUnlessRefused(await server.post('EDIT_CONDUCTED_CLASS', { sessionId, ...attendance }));
