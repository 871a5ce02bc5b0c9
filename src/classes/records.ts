import { calendarEventFields, studentAttendeeFields } from '@/calendar';
import {
  dictionary,
  type Field,
  list,
  number,
  record,
  required,
  text,
  type ValueOf,
} from '@/services/network/fields';

export type InvitedStudent = ValueOf<typeof readStudent>;
/** One class as its own screens get it. Its `duration` is in minutes, where the calendar's is in hours. */
export type SessionEvent = ValueOf<typeof readSessionEvent>;

/** For a flag that is 1 or 0, and now and then true or false. */
export const oneOrZero: Field<number> = (given) =>
  typeof given === 'boolean' ? Number(given) : number(given);

export const studentFields = { ...studentAttendeeFields, phone: text, isUnlimitedPaidStudent: oneOrZero };

export const readStudent = record({ ...studentFields, attendeeId: required(number) });

export const readSessionEvent = record({
  ...calendarEventFields,
  recordingUrl: text,
  studentsAttended: number,
  attendeeList: list(readStudent),
  batchAttendees: dictionary(list(readStudent)),
});
