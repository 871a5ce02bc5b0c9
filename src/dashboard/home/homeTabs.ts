import type { IconName, PictureName } from '@/theme';

export type TabName = 'Enquiries' | 'Follow-up' | 'Messages' | 'Calendar' | 'Students' | 'Account' | 'Menu';
/** `standIn` is drawn while the server's picture cannot be had. */
export type TabIconSource = { server: string; standIn: IconName } | { app: PictureName };

export type HomeTab = {
  key: string;
  /** Also the label. */
  name: TabName;
  screen:
    | 'NewEnquiryDashboard'
    | 'EnquiryDashboard'
    | 'NewMessageList'
    | 'CalendarPage'
    | 'StudentNav'
    | 'DrawerComponent';
  icon: TabIconSource;
  iconSize?: number;
};

/** Both sets begin with it, and Back returns to it. */
export const FIRST_TAB: TabName = 'Enquiries';

const messages: HomeTab = {
  key: 'MESSAGES',
  name: 'Messages',
  screen: 'NewMessageList',
  icon: { app: 'messages_dashboard_icon' },
};
const calendar: HomeTab = {
  key: 'CALENDAR',
  name: 'Calendar',
  screen: 'CalendarPage',
  icon: { server: 'calendar', standIn: 'calendar' },
};

export const NEW_TABS: HomeTab[] = [
  {
    key: 'ENQUIRY',
    name: 'Enquiries',
    screen: 'NewEnquiryDashboard',
    icon: { server: 'enquiry', standIn: 'mail' },
    iconSize: 25,
  },
  {
    key: 'FOLLOWUP',
    name: 'Follow-up',
    screen: 'EnquiryDashboard',
    icon: { server: 'followup', standIn: 'check-circle' },
  },
  messages,
  calendar,
  { key: 'MENU', name: 'Menu', screen: 'DrawerComponent', icon: { app: 'hamburger_icon' } },
];

export const CLASSIC_TABS: HomeTab[] = [
  {
    key: 'ENQUIRY',
    name: 'Enquiries',
    screen: 'EnquiryDashboard',
    icon: { server: 'enquiry', standIn: 'mail' },
  },
  messages,
  calendar,
  { key: 'HIRED', name: 'Students', screen: 'StudentNav', icon: { app: 'students_dashboard_icon' } },
  {
    key: 'ACCOUNT',
    name: 'Account',
    screen: 'DrawerComponent',
    icon: { server: 'account', standIn: 'user' },
  },
];

/** The tab that has this key or name; the first where the set has no such tab. */
export function tabNamed(tabs: HomeTab[], routeName: string | undefined): TabName {
  return tabs.find(({ key, name }) => key === routeName || name === routeName)?.name ?? FIRST_TAB;
}
