import type { Id } from '@/services/navigation/routes';
import { flag, list, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type LiveClassDetails = ValueOf<typeof readDetails>;
export type LiveAttendee = ValueOf<typeof readAttendee>;
export type LiveClassLaunchStatus = ValueOf<typeof server.rows.SETUP_LIVE_CLASS>;

const readAttendee = record({
  attendeeName: text,
  imageUrl: text,
  isUnlimitedPaidStudent: flag,
  /** The student's own link to the class. */
  attendeeUrl: text,
  memberId: textOrNumber,
  enquiryId: textOrNumber,
  phone: text,
});

const readDetails = record({
  liveClassId: textOrNumber,
  sessionId: textOrNumber,
  courseTitle: text,
  isTrialClass: flag,
  /** A master class. */
  isWebinar: flag,
  sessionAttributeString: list(text),
  classTimingDayDate: text,
  classTimings: text,
  hours: number,
  startTime: textOrNumber,
  endTime: textOrNumber,
  endTimeAfter20Min: text,
  attendeeList: list(readAttendee),
  /** The monthly limit of free classes applies to this provider. */
  testMemberForFreeLiveClass: flag,
  maxRegularClassesPerMonth: number,
  totalFreeRegularClassesTaughtinThisMonth: number,
});

export const server = requestsOf({
  FETCH_LIVE_CLASS_DETAILS: replyWith({ classData: readDetails }),
  SETUP_LIVE_CLASS: record({
    classStatus: text,
    /** The class was moved, and is now `liveClassId`. */
    classRescheduled: flag,
    liveClassId: textOrNumber,
    classProvider: text,
    meetingNumber: textOrNumber,
    userName: text,
    zakToken: text,
    startUrl: text,
    launchUrl: text,
    roomCode: text,
  }),
});

export const loadLiveClass = (id: Id | undefined, sessionId: Id | null | undefined) =>
  server.get('FETCH_LIVE_CLASS_DETAILS', { id, sessionId: sessionId ?? undefined });

export const loadLaunchStatus = (id: Id) => server.get('SETUP_LIVE_CLASS', { id });
