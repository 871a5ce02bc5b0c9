export { demoAcceptance } from './acceptance';
export { demoAvailability } from './availability';
export { demoBooking, demoPriceOf } from './booking';
export { calendar } from './calendar';
export { attendeeItemOf, batchItemOf, CLASS_DATE, CLASS_TIME, calendarEventOf, launchUrlOf } from './events';
export { readSlots, type WeeklySlot } from './slotFields';
