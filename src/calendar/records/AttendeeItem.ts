import { flag, number, record, text, type ValueOf } from '@/services/network/fields';

export type StudentAttendee = ValueOf<typeof readStudentAttendee>;

export const studentAttendeeFields = {
  attendeeId: number,
  attendeeName: text,
  /** Absent until the student has joined: no chat can be opened then. */
  memberId: number,
  enquiryId: number,
  courseName: text,
  /** A photo's address, or a colour that begins with "#". */
  imageUrl: text,
  phoneNumber: text,
  /** "MYSELF", or what the student is to the holder of the account. */
  relation: text,
  accountHolderName: text,
  /** The hours paid for. Absent or 0: nothing is paid, and `completedHoursFree` is shown instead. */
  totalHours: number,
  completedHours: number,
  completedHoursFree: number,
  isUnlimitedPaidStudent: number,
  /** "DEMO" for a student who came for a demo. */
  type: text,
  /** "DEMO_YET_TO_BE_ACCEPTED" until the provider accepts, which is due by `cutoffTime`. */
  demo_status: text,
  cutoffTime: text,
  /** The student's own link to the class. */
  attendeeUrl: text,
  unreadMessageCount: number,
  isStudentDeleted: flag,
  batchId: number,
  colour: text,
};

export const readStudentAttendee = record(studentAttendeeFields);
