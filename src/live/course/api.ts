import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import { flag, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { courseProgressFields } from './CourseUnit';

export type UnitContent = ValueOf<typeof server.rows.FETCH_COURSE_CONTENT_DETAIL>;

export const server = requestsOf({
  GET_TUTOR_PROGRESS_LIST: record({ attendee: required(record({ id: required(textOrNumber) })) }),
  FETCH_COURSE_DETAIL: record(courseProgressFields),
  FETCH_COURSE_CONTENT_DETAIL: record({ url: text, contentType: text, showMarkCompleteCTA: flag }),
  MARK_COURSE_UNIT_COMPLETE: serverReply,
  LOCK_UNLOCK_CONTENT: serverReply,
});

/** The course about the platform, which every provider takes as an attendee. */
export async function loadPlatformCourse() {
  const { attendee } = await server.get('GET_TUTOR_PROGRESS_LIST');
  return server.post('FETCH_COURSE_DETAIL', { attendeeId: attendee.id });
}

export const loadUnitContent = (progressId: Id | undefined) =>
  server.post('FETCH_COURSE_CONTENT_DETAIL', { progressId });

export const markUnitComplete = async (progressId: Id | undefined) =>
  doneUnlessRefused(await server.post('MARK_COURSE_UNIT_COMPLETE', { progressId }));

export const lockUnlockContent = async (action: 'LOCK' | 'UNLOCK', courseProgressId: Id | undefined) =>
  doneUnlessRefused(await server.post('LOCK_UNLOCK_CONTENT', { action, courseProgressId }));
