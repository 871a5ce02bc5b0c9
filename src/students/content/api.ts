import { courseProgressFields } from '@/live';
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
import { replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type CourseProgress = ValueOf<typeof readCourseProgress>;
export type StudentRecordingItem = ValueOf<typeof readRecording>;
export type LockAction = 'LOCK' | 'UNLOCK';

const readRecording = record({
  sessionId: required(textOrNumber),
  classTitle: text,
  /** As it is shown. */
  classTime: text,
  /** Without it no length is shown; the length itself is `totalDuration`, in minutes. */
  duration: number,
  totalDuration: number,
  liveClassId: textOrNumber,
  /** The student's entry in the class, which is what is locked. */
  liveClassAttendeeId: textOrNumber,
  recordingLocked: flag,
  isChatAvailable: flag,
});

const readCourseProgress = record({
  ...courseProgressFields,
  expired: flag,
  newRecordingList: list(readRecording),
  /** Recordings need a better membership. */
  testForAccessRecording: flag,
});

export const server = requestsOf({
  FETCH_COURSE_DETAIL: readCourseProgress,
  OPEN_ATTACHMENT_FILE: replyWith({ url: text }),
  LOCK_UNLOCK_ALL_CONTENT: serverReply,
  LOCK_UNLOCK_RECORDING: serverReply,
});

export const loadCourseProgress = (attendeeId: Id) => server.post('FETCH_COURSE_DETAIL', { attendeeId });

export const loadSharedFile = (id: Id | undefined) => server.get('OPEN_ATTACHMENT_FILE', { id });

export const lockUnlockAll = async (action: LockAction, attendeeId: Id) =>
  doneUnlessRefused(await server.post('LOCK_UNLOCK_ALL_CONTENT', { action, attendeeId }));

export const lockUnlockRecording = async (action: LockAction, id: Id | undefined) =>
  doneUnlessRefused(await server.post('LOCK_UNLOCK_RECORDING', { action, id }));
