import type { SessionEvent } from '@/classes';
import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import {
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { tellClassChange } from '@/services/news';
import { cancelRecordOf } from './classRules';

export type StudentCourseSummary = ValueOf<typeof readSummary>;
export type ClassActivityItem = ValueOf<typeof readActivity>;
export type PastActivities = ValueOf<typeof readPast>;

const readSummary = record({
  /** Hours completed, and hours paid for. */
  classesCompleted: number,
  totalClasses: number,
  /** "Hours", "Months" or another word. */
  durationType: text,
  zeroPaidHours: flag,
  isStudentDeletedOrClosed: flag,
});

const readActivity = record({
  sessionId: required(textOrNumber),
  /** Instants, where other records have times of day. */
  startTime: textOrNumber,
  endTime: textOrNumber,
  timezone: text,
  status: text,
  /** "EDIT_ATTENDANCE", or the state of a claim. */
  showButton: text,
  /** Minutes. */
  attendedDuration: number,
  /** What the class counts for in payments. */
  hours: number,
  classPaid: flag,
  /** The class is neither paid nor free. */
  noPayment: flag,
  classTitle: text,
  courseTitle: text,
  liveClassId: textOrNumber,
  isRecordingAvailable: flag,
  /** "INACTIVE" and "TRASH" mean yes. */
  isRecordingDeleted: text,
  isChatAvailable: flag,
  classSummaryAvailable: flag,
  /** The student's attendance entry, which a claim names. */
  sessionAttendeeInfo: textOrNumber,
});

const readPast = record({
  pastActivities: list(readActivity),
  autoDeleteRegularRecordings: flag,
  /** Months. */
  deleteRegularRecordingsDuration: number,
  /** Recordings need a better membership. */
  testMemberForAccessRecording: flag,
});

export const server = requestsOf({
  COURSE_SUMMARY: record({ courseDetails: required(readSummary) }),
  FETCH_PAST_ACTIVITIES: readPast,
  FETCH_UPCOMING_ACTIVITES: record({ upcomingActivities: list(readActivity) }),
  RESCHEDULE_CLASS: serverReply,
});

export const loadCourseSummary = async (attendeeId: Id) =>
  (await server.get('COURSE_SUMMARY', { attendeeId })).courseDetails;

export const loadPastClasses = (attendeeId: Id) => server.get('FETCH_PAST_ACTIVITIES', { attendeeId });

export const loadUpcomingClasses = (attendeeId: Id) => server.get('FETCH_UPCOMING_ACTIVITES', { attendeeId });

export const cancelClass = async (sessionId: Id, details: SessionEvent) =>
  doneUnlessRefused(
    await server.post('RESCHEDULE_CLASS', cancelRecordOf(sessionId, details)),
    tellClassChange,
  );
