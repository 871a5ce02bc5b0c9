import type { Id } from '@/services/navigation/routes';
import { either, list, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { isSameName } from '@/services/textFormats';
import { loadStudentsNamed } from '../invitees/api';
import { studentFields } from '../records';
import type { NewStudentRequest } from './newStudent';

const readGroup = record({ id: required(textOrNumber), batchName: text });

type SavedStudent = ValueOf<typeof server.rows.SAVE_NEW_STUDENT>;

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

/**
 * A course takes a student once, but brothers and sisters have one phone. Whoever is found after a lost answer comes
 * without the link that invites them.
 */
export const saveNewStudent = safeToRepeat(
  (_phone: string, student: NewStudentRequest) => server.post('SAVE_NEW_STUDENT', student),
  async (phone, { name, topic }): Promise<SavedStudent | undefined> => {
    const found = await loadStudentsNamed(name.trim());
    const namesakes = found.filter(({ attendeeName }) => isSameName(attendeeName, name));
    const saved = namesakes.find((student) => student.phone === phone && student.courseName === topic?.name);
    return saved && { ...saved, success: true };
  },
);
