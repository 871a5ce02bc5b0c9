import type { Id } from '@/services/navigation/routes';
import { either, list, record, required, text, textOrNumber } from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { studentFields } from '../records';

const readGroup = record({ id: required(textOrNumber), batchName: text });

export const server = requestsOf({
  /** A record in place of the list is a refusal. */
  FETCH_BATCH_FILTER: either(list(readGroup), record({ msg: text })),
  SAVE_NEW_STUDENT: replyWith({ joinUrl: text, ...studentFields }),
});

/** Nothing when the server refuses: no group can be added then either. */
export async function loadGroupsOfCourse(courseId: Id) {
  const reply = await server.post('FETCH_BATCH_FILTER', { id: [courseId], type: 'COURSE' });
  return Array.isArray(reply) ? reply : undefined;
}

export const saveNewStudent = (body: RequestParams) => server.post('SAVE_NEW_STUDENT', body);
