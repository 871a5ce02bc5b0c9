export { DemoMoved } from './acceptance/DemoMoved';
export { loadCalendarEvents } from './api';
export { AboutDemos } from './availability/AboutDemos';
export { type AvailabilityRequest, saveAvailability } from './availability/api';
export {
  AvailabilitySwitch,
  DemoCapacity,
  StudentsField,
  useMaxDemos,
  ValidityChoice,
} from './availability/availabilityFields';
export { checkAvailability, type Validity, weeklyDemos } from './availability/availabilityRules';
export { SaveFooter } from './availability/SaveFooter';
export { SlotRows, useSlotRows } from './availability/SlotRows';
export { type StudentAttendee, studentAttendeeFields } from './records/AttendeeItem';
export { type CalendarEvent, calendarEventFields } from './records/CalendarEvent';
export { openCalendarTab } from './ways';

/** For the "Calendar" tab of home. */
export const loadCalendarTab = () => import('./page/CalendarPage').then((m) => m.CalendarTab);
