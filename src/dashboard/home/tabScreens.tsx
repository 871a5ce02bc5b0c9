import type { ComponentType } from 'react';
import { loadCalendarTab } from '@/calendar';
import { loadEnquiryDashboard, loadNewEnquiryDashboard } from '@/enquiries';
import { loadNewMessageList } from '@/messaging';
import type { CodeLoader } from '@/services/codeOnDemand';
import { loadStudentNav } from '@/students';
import type { HomeParams } from '../routes';
import type { HomeTab } from './homeTabs';

export type TabProps = {
  /** The shell's parameters as they stood when it opened; `toShowNewDashboard2` names the set in use. */
  params: HomeParams;
  /** The tab under which the enquiry dashboard stands in this set. */
  mountedAs: 'Enquiries' | 'Follow-up';
};

export const tabScreens: Record<HomeTab['screen'], CodeLoader<ComponentType<TabProps>>> = {
  NewEnquiryDashboard: loadNewEnquiryDashboard,
  EnquiryDashboard: loadEnquiryDashboard,
  NewMessageList: loadNewMessageList,
  CalendarPage: loadCalendarTab,
  StudentNav: loadStudentNav,
  DrawerComponent: () => import('../menu/DrawerComponent').then((m) => m.AccountTab),
};
