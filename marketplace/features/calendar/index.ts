export { demoAcceptance } from './acceptance';
export { demoAvailability } from './availability';
export { demoBooking, demoPriceOf } from './booking';
export { calendar } from './calendar';
export { attendeeItemOf, calendarEventOf, launchUrlOf } from './events';
