import {
  either,
  flag,
  list,
  number,
  oneOf,
  record,
  required,
  text,
  type ValueOf,
} from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import { readStudent, studentFields } from '../records';

export type InvitedGroup = ValueOf<typeof readGroup>;

const { totalHours, completedHours, completedHoursFree } = studentFields;

const readGroup = record({
  type: required(oneOf('batch')),
  batchId: required(number),
  batchName: text,
  courseName: text,
  batchColour: text,
  studentCount: number,
  /** The members' names joined by ",". That of a closed account ends in "Closed Account". */
  students: text,
  /** In place of `students`, for a group that came with its class. */
  attendeeList: list(readStudent),
  totalHours,
  completedHours,
  completedHoursFree,
});

/** Whom another screen hands to the form. */
export const readInvitee = either(
  readGroup,
  record({ ...studentFields, attendeeId: required(number), hideDelete: flag }),
);

export const server = requestsOf({
  GET_ATTENDEE_URL: list(readStudent),
  FETCH_BATCH_CLASS: list(readGroup),
  GET_GROUP_STUDENTS: record({ maplist: required(list(readStudent)), attendeeIds: list(number) }),
});

export const loadStudentsNamed = (searchText: string) => server.get('GET_ATTENDEE_URL', { searchText });

export const loadGroupsNamed = (searchText: string) => server.get('FETCH_BATCH_CLASS', { searchText });

export const loadGroupMembers = async (batchId: number) =>
  (await server.post('GET_GROUP_STUDENTS', { batchId })).maplist;
