import { createHeldSignal } from '@/platform/common/heldSignal';

/** A booked demo, by its enquiry. The calendar opens its day, as soon as there is a calendar. */
export const demoToShow = createHeldSignal<{ enquiryId: string | number }>();
