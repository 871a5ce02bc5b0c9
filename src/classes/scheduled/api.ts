import { loadCalendarEvents } from '@/calendar';
import { dayOfClass } from '@/services/dates/classTimes';
import { clockText } from '@/services/dates/DateUtils';
import type { Id } from '@/services/navigation/routes';
import { DONE, doneIfAccepted } from '@/services/network/changes';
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
import type { RequestParams } from '@/services/network/query';
import { orGone, RequestError, tellFailure } from '@/services/network/RequestError';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { tellClassChange } from '@/services/news';
import type { InvitedGroup } from '../invitees/api';
import { readSessionEvent, type SessionEvent } from '../records';

export type ClassDetails = ValueOf<typeof readDetails> & {
  event: SessionEvent;
  /** Absent if they could not be loaded: the class can then be seen, but not changed. */
  emptyGroups?: InvitedGroup[];
};

const readDetails = record({
  /** Holds the id of the live class. */
  classUrl: text,
  /** The public page of a master class. */
  courseLink: text,
  classTitle: text,
  description: text,
  hours: number,
  unlimitedClassEnabled: flag,
  maxStudentCountForUnlimitedClass: number,
  /** Type, id and name, joined by "_". */
  unlimitedSubCategory: text,
  sessionAttributeString: list(text),
  /** From then on no student can be taken out. */
  isZoomMeetingIdAssociated: flag,
  recurringCourseSession: record({
    days: list(text),
    recurrenceOption: text,
    numberOfClasses: number,
    /** "DD/MM/YYYY". */
    tillDate: text,
    isRecursive: flag,
    /** Of the first class. */
    startTime: textOrNumber,
  }),
  /** The classes of the series that are still to be held, and those after this one. */
  totalNonConductingClasses: number,
  followingClassesCount: number,
});

const readGroup = record({
  id: required(number),
  batchName: text,
  batchColour: text,
  courseName: text,
  studentCount: number,
});

export const server = requestsOf({
  GET_CLASS_DETAILS: readDetails,
  RESCHEDULE_BULK_CLASS: serverReply,
  FETCH_BATCH_FILTER: list(readGroup),
});

/**
 * The reply files the class under its start as "HH:mm A", in the account's zone. An opener may write that
 * another way, in the phone's zone, or as it was before a move: the class is then found by its id.
 */
async function findClass(courseSessionId: Id, startTime: string): Promise<ClassDetails> {
  const reply = await server.get('GET_CLASS_DETAILS', { courseSessionId });
  const byStart: Record<string, unknown> = reply;
  const eventAt = (start: string) => list(readSessionEvent)(byStart[start])?.[0];
  const event =
    eventAt(clockText(startTime, 'HH:mm A')) ??
    Object.keys(byStart)
      .map(eventAt)
      .find((each) => each && String(each.courseSessionId) === String(courseSessionId));
  if (!event) throw new RequestError('unusable', 'The reply holds no such class');
  return { ...reply, event, emptyGroups: await emptyGroupsOf(event) };
}

export const loadClassDetails = (courseSessionId: Id, startTime: string) =>
  orGone(findClass(courseSessionId, startTime));

/** The class names its groups, and their ids only by their members. Two courses may have a group of one name. */
async function emptyGroupsOf({ batchAttendees = {}, categoryName }: SessionEvent) {
  const names = Object.keys(batchAttendees).filter((name) => batchAttendees[name]?.length === 0);
  if (names.length === 0) return [];
  const groups = await server.get('FETCH_BATCH_FILTER').catch(tellFailure);
  if (!groups) return undefined;
  return names.flatMap((name) => {
    const named = groups.filter(({ batchName }) => batchName === name);
    const meant = named.length > 1 ? named.filter(({ courseName }) => courseName === categoryName) : named;
    return meant.map(({ id, ...group }): InvitedGroup => ({ type: 'batch', batchId: id, ...group }));
  });
}

export const rescheduleClasses = async (sessionId: number, body: RequestParams) =>
  doneIfAccepted(await server.post('RESCHEDULE_BULK_CLASS', { sessionId, ...body }), tellClassChange);

/** A class that is cancelled already would be refused. */
export const cancelClasses = safeToRepeat(
  (sessionId: number, body: RequestParams, _shown: SessionEvent) => rescheduleClasses(sessionId, body),
  async (sessionId, _, shown) => {
    const day = dayOfClass(shown);
    const events = day && (await loadCalendarEvents(day));
    return events?.every(({ courseSessionId }) => courseSessionId !== sessionId) && DONE;
  },
);
