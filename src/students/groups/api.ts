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
import { orGone } from '@/services/network/RequestError';
import { replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { isSameName } from '@/services/textFormats';

export type GroupItem = ValueOf<typeof readGroupItem>;
export type GroupCandidateItem = ValueOf<typeof readCandidate>;
export type GroupDetailsReply = ValueOf<typeof readGroupDetails>;
/** With a `batchId`, the students who could be added to that group. */
export type CandidateKeys = { courseId: Id | undefined; batchId?: Id };

const readGroupItem = record({
  id: required(textOrNumber),
  batchName: text,
  batchColour: text,
  studentNames: list(text),
});

const candidateFields = {
  /** The attendee id. */
  id: required(textOrNumber),
  studentName: text,
  /** A photo's address, or a colour that begins with "#". */
  imageUrl: text,
};
const readCandidate = record(candidateFields);

const readGroupDetails = record({
  groupId: required(textOrNumber),
  groupName: text,
  /** The course's name. */
  topic: text,
  groupColour: text,
  studentCount: number,
  courseId: required(textOrNumber),
  unreadMessageCount: number,
  attendeeList: list(record({ ...candidateFields, name: text, isStudentDeletedOrClosed: flag })),
});

export const server = requestsOf({
  GET_ALL_GROUPS: record({ batchCount: required(number), batchList: list(readGroupItem) }),
  GET_ALL_COURSE_OF_TUTUR: list(record({ id: required(textOrNumber), courseName: required(text) })),
  GET_ALL_STUDENT_OF_TUTUR: list(readCandidate),
  GET_GROUP_DETAILS: readGroupDetails,
  CREATE_GROUP: replyWith({ groupId: textOrNumber }),
  RENAME_GROUP_NAME: serverReply,
  ADD_STUDENTS_TO_GROUP: serverReply,
  REMOVE_STUDENTS_FROM_GROUP: serverReply,
  DELETE_GROUP: serverReply,
});

export const loadGroups = (batchName: string) => server.get('GET_ALL_GROUPS', batchName ? { batchName } : {});

export const loadCourses = () => server.get('GET_ALL_COURSE_OF_TUTUR');

export const loadCandidates = ({ courseId, batchId }: CandidateKeys, name: string) =>
  server.get('GET_ALL_STUDENT_OF_TUTUR', { courseId, ...(batchId !== undefined && { batchId }), name });

export const loadGroup = (batchId: Id) => orGone(server.get('GET_GROUP_DETAILS', { batchId }));

export const createGroup = safeToRepeat(
  async (newBatchName: string, courseId: Id, attendees: Id[]): Promise<{ groupId?: Id }> =>
    doneIfAccepted(await server.post('CREATE_GROUP', { courseId, attendees, newBatchName })),
  async (groupName, courseId, attendees) => {
    const { batchList = [] } = await loadGroups(groupName.trim());
    // Another course may have a group of that name.
    const namesakes = batchList.filter(({ batchName }) => isSameName(batchName, groupName));
    const groups = await Promise.all(namesakes.map(({ id }) => loadGroup(id)));
    const made = groups.find(
      ({ attendeeList = [], ...group }) =>
        group.courseId === courseId &&
        attendeeList.length === attendees.length &&
        attendeeList.every(({ id }) => attendees.includes(id)),
    );
    return made && { groupId: made.groupId };
  },
);

export const renameGroup = async (batchId: Id, newBatchName: string) =>
  doneIfAccepted(await server.post('RENAME_GROUP_NAME', { batchId, newBatchName }));

export const addStudents = async (batchId: Id, attendees: Id[]) =>
  doneIfAccepted(await server.post('ADD_STUDENTS_TO_GROUP', { batchId, attendees }));

/** Whoever has left the group already would be refused. */
export const removeStudents = safeToRepeat(
  async (batchId: Id, attendees: Id[]) =>
    doneIfAccepted(await server.post('REMOVE_STUDENTS_FROM_GROUP', { batchId, attendees })),
  async (batchId, attendees) => {
    const removed = attendees.map(String);
    const { attendeeList } = await loadGroup(batchId);
    return attendeeList?.every(({ id }) => !removed.includes(String(id))) && DONE;
  },
);

export const deleteGroup = safeToRepeat(
  async (batchId: Id) => doneIfAccepted(await server.post('DELETE_GROUP', { batchId })),
  async (batchId) => (await loadGroups('')).batchList?.every(({ id }) => id !== batchId) && DONE,
);
