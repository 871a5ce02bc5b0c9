import {
  dictionary,
  flag,
  list,
  number,
  record,
  required,
  text,
  type ValueOf,
} from '@/services/network/fields';
import { readStudentAttendee } from './AttendeeItem';

/** One class, demo or master class. The names are the server's, misspelt ones too. */
export type CalendarEvent = ValueOf<typeof readCalendarEvent>;

/** For replies that add fields of their own: `record({ ...calendarEventFields, … })`. */
export const calendarEventFields = {
  courseSessionId: required(number),
  /** "DD-MM-YYYY". */
  date: required(text),
  /** "HH:mm A". Hand it on as it came: the details of a class are filed under it. */
  startTime: required(text),
  endTime: required(text),
  /** Hours here, minutes in other replies: compute with the times instead. */
  duration: number,
  /** Minutes. */
  classDuration: number,

  /** "FREE_LIVE_CLASS" is a master class. */
  classType: text,
  categoryName: text,
  topicId: number,
  courseId: number,
  classTitle: text,
  launchClassUrl: text,

  /** A demo. */
  trailClass: flag,
  isGroupDemoClass: flag,
  goupDemoCategoryName: text,
  /** A time at which the student is busy, and no class of the provider's. */
  isStudentEvent: flag,
  unlimitedClassEnabled: flag,

  /** Without the members of batches. */
  attendeeCount: number,
  maxAttendeeCount: number,
  maxStudentCountForUnlimitedClass: number,
  attendeeList: list(readStudentAttendee),
  /** The members, by the name of their batch. */
  batchAttendees: dictionary(list(readStudentAttendee)),
  studentNamelist: text,
};

export const readCalendarEvent = record(calendarEventFields);

export const isMasterClass = ({ classType }: CalendarEvent) => classType === 'FREE_LIVE_CLASS';
