import type { Id } from '@/services/navigation/routes';
import { anything, flag, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { orGone } from '@/services/network/RequestError';
import { requestsOf } from '@/services/network/replies';

export type StudentDetails = ValueOf<typeof readStudentDetails>;

const readStudentDetails = record({
  name: text,
  /** A photo's address, or a colour that begins with "#". */
  imageUrl: text,
  categoryName: text,
  classLocPref: text,
  location: text,
  relation: text,
  accountHolderName: text,
  batchName: text,
  courseBatchColour: text,
  /** As it is shown. */
  sinceDate: text,
  /** Null until the student has accepted the invitation. */
  platform: anything,
  /** Empty when calls go through a masked number. It may be a word, too. */
  phone: text,
  isPhoneVerified: flag,
  memberId: number,
  enquiryId: number,
  unreadMessageCount: number,
  isStudentDeleted: flag,
});

export const server = requestsOf({
  STUDENT_DETAIL: record({ data: required(readStudentDetails) }),
});

export const loadStudentDetails = async (id: Id | undefined) =>
  (await orGone(server.get('STUDENT_DETAIL', { id }))).data;
