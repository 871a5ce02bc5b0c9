export type { EnquiryListItem, EnquiryListType } from './api';
export { ContactedMenuOptions, type MenuEnquiry } from './ContactedMenuOptions';
export type { EnquiryDashboardProps } from './EnquiryDashboard';
export { StarButton } from './StarButton';
export { toggleStar } from './toggleStar';

export const loadEnquiryDashboard = () => import('./EnquiryDashboard').then((m) => m.EnquiryDashboard);
export const loadNewEnquiryDashboard = () =>
  import('./NewEnquiryDashboardStub').then((m) => m.NewEnquiryDashboardStub);
