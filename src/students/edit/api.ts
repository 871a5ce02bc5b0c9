import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import {
  flag,
  number,
  oneOf,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type SavedStudent = ValueOf<typeof readSavedStudent>;

const readSavedStudent = record({
  name: required(text),
  contactNumber: text,
  email: text,
  /** Without it, phone and e-mail may be masked, and are not the provider's to change. */
  showPhoneNumber: flag,
  countryId: number,
  location: record({ name: oneOf('ONLINE', 'STUDENT_HOME', 'MY_HOME') }),
  topic: record({ id: textOrNumber, name: text, type: text, courseName: text }),
  batchId: textOrNumber,
  batchName: text,
});

export const server = requestsOf({
  FETCH_EDIT_STUDENT_DETAILS: readSavedStudent,
  SAVE_EDIT_STUDENT_INFO: serverReply,
});

export const loadSavedStudent = (attendeeId: Id | undefined) =>
  server.post('FETCH_EDIT_STUDENT_DETAILS', { attendeeId });

export const saveStudent = async (body: RequestParams) =>
  doneIfAccepted(await server.post('SAVE_EDIT_STUDENT_INFO', body));
