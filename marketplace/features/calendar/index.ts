export { demoAvailability } from './availability';
export { calendar } from './calendar';
export { attendeeItemOf, batchItemOf, CLASS_DATE, CLASS_TIME, calendarEventOf, launchUrlOf } from './events';
export { readSlots, type WeeklySlot } from './slotFields';
export { demoAcceptance } from './acceptance';
export { demoBooking, demoPriceOf } from './booking';
