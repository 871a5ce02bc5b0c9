export { unarchiveEnquiry } from './api';
export { ContactedMenuOptions } from './ContactedMenuOptions';
export { DemoTimeLine } from './card/FollowUpLines';
export { useFreshCounts } from './counts';
export { changeReminder } from './reminder/changeReminder';
export { ReminderButton } from './reminder/ReminderButton';
export { ReminderDialog } from './reminder/ReminderDialog';
export { announceIgnored, announceRead, handBacks } from './rowNews';
export { StarButton } from './StarButton';
export { toggleStar } from './toggleStar';

export const loadEnquiryDashboard = () => import('./EnquiryDashboard').then((m) => m.EnquiryDashboard);
export const loadNewEnquiryDashboard = () =>
  import('./newer-home/NewEnquiryDashboard').then((m) => m.NewEnquiryDashboard);
