import {
  flag,
  number,
  page,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import type { StudentFilterObject } from '@/services/store/types';

export const PAGE_SIZE = 20;

export type StudentItem = ValueOf<typeof readStudentItem>;

const readStudentItem = record({
  attendeeId: required(number),
  enquiryId: number,
  name: text,
  courseName: text,
  /** The course again, under the name that the student's page reads. */
  category: text,
  /** A photo's address, or a colour that begins with "#". */
  imageUrl: text,
  /** "MYSELF" when the student holds the account. */
  relation: text,
  accountHolderName: text,
  /** Given for a student who came through the marketplace. */
  platformTag: text,
  isStudentDeletedOrClosed: flag,
  /** The provider's own roll number. */
  customStudentId: text,
  /** What the student said to being the provider's student: "Hired", "Declined". */
  hiredStatus: text,
  location: text,
  batchName: text,
  courseBatchColour: text,
  isToShowSmsReminder: flag,
  reminderStatus: text,
  /** The invitation has not been accepted yet. */
  verificationPending: flag,
  /** Absent until the student has joined. */
  studentMemberId: number,
  /** Hours paid for, and hours completed. */
  totalClasses: number,
  completedClassses: number,
  zeroPaidHours: flag,
  nextPaymentDue: textOrNumber,
  isArchived: flag,
  phoneNumber: text,
  unreadMessageCount: number,
});

export const server = requestsOf({
  STUDENT_LIST: record({
    data: required(record({ dataList: required(page(readStudentItem)), total: number })),
  }),
  SEND_HIRED_REMAINDER: replyWith({ totalReminders: number }),
});

export async function loadStudentPage(chosen: StudentFilterObject, searchText: string, offset: number) {
  const { data } = await server.post('STUDENT_LIST', {
    filter: { courseIds: chosen.courseList, batchIds: chosen.batchList, status: chosen.statusList[0] },
    OFFSET: offset,
    MAX: PAGE_SIZE,
    ...(searchText && { searchText }),
  });
  return { rows: [...data.dataList], extra: data.total, isLast: data.dataList.sentCount < PAGE_SIZE };
}

export const sendHiredReminder = (enquiryId: number | undefined) =>
  server.get('SEND_HIRED_REMAINDER', { enquiryId });
