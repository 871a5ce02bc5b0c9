import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import { list, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

/** A course of the provider's, or a topic (`type` "TOPIC") in which there is none yet. */
export type Course = ValueOf<typeof readCourse>;

const readCourse = record({ id: required(textOrNumber), name: text, courseName: text, type: text });

export const server = requestsOf({
  GET_ALL_COURSE_LIST: record({ topicsLeft: list(readCourse), courseList: list(readCourse) }),
  SAVE_CLASS_TITLE: serverReply,
});

export async function loadCourses() {
  const { topicsLeft = [], courseList = [] } = await server.get('GET_ALL_COURSE_LIST');
  return [...topicsLeft, ...courseList];
}

export const saveClassTitle = async (courseSessionId: Id, classTitle: string) =>
  doneUnlessRefused(await server.get('SAVE_CLASS_TITLE', { classTitle, courseSessionId }));
