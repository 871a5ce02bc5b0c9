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

/** A student or a batch that is attached to a class. */
type AttendeeItem = StudentAttendee | BatchAttendee;
export type StudentAttendee = ValueOf<typeof readStudentAttendee>;
export type BatchAttendee = ValueOf<typeof readBatchAttendee>;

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

const readBatchAttendee = record({
  type: required(oneOf('batch')),
  batchId: number,
  batchName: text,
  batchColour: text,
  courseName: text,
  /** The members' names joined by ",", for when `attendeeList` is absent. */
  students: text,
  attendeeList: list(readStudentAttendee),
  unreadMessageCount: number,
});

export const readAttendeeItem = either(readBatchAttendee, readStudentAttendee);

export const isBatch = (item: AttendeeItem): item is BatchAttendee => item.type === 'batch';
