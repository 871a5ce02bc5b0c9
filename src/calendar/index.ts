export {
  type AttendeeItem,
  type BatchAttendee,
  isBatch,
  readAttendeeItem,
  readBatchAttendee,
  readStudentAttendee,
  type StudentAttendee,
  studentAttendeeFields,
} from './records/AttendeeItem';
export { SELECT_DAYS, type SlotFields, toSlotFields } from './records/availability';
export {
  type CalendarEvent,
  calendarEventFields,
  type LiveClassEventMap,
  readCalendarEvent,
} from './records/CalendarEvent';
