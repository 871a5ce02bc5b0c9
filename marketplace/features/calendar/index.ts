export { attendeeItemOf, batchItemOf, CLASS_DATE, CLASS_TIME, calendarEventOf, launchUrlOf } from './events';
export { readSlots, type WeeklySlot } from './slotFields';
