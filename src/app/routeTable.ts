import { type AuthRoutes, authRoutes } from '@/auth/routes';
import { type CalendarRoutes, calendarRoutes } from '@/calendar/routes';
import { type ClassesRoutes, classesRoutes } from '@/classes/routes';
import { type DashboardRoutes, dashboardRoutes } from '@/dashboard/routes';
import { type EnquiriesRoutes, enquiriesRoutes } from '@/enquiries/routes';
import { type EnquiryDetailRoutes, enquiryDetailRoutes } from '@/enquiry-detail/routes';
import { type LiveRoutes, liveRoutes } from '@/live/routes';
import { type MembershipRoutes, membershipRoutes } from '@/membership/routes';
import { type MessagingRoutes, messagingRoutes } from '@/messaging/routes';
import { type PaymentsRoutes, paymentsRoutes } from '@/payments/routes';
import { type ProfileRoutes, profileRoutes } from '@/profile/routes';
import type { RouteName, RouteRow } from '@/services/navigation/routes';
import { type StudentsRoutes, studentsRoutes } from '@/students/routes';
import { type TransactionEnquiryRoutes, transactionEnquiryRoutes } from '@/transaction-enquiry/routes';
import { type AppRoutes, appRoutes } from './routes';

declare module '@/services/navigation/routes' {
  interface RouteParams
    extends AppRoutes,
      AuthRoutes,
      DashboardRoutes,
      EnquiriesRoutes,
      MessagingRoutes,
      EnquiryDetailRoutes,
      TransactionEnquiryRoutes,
      ClassesRoutes,
      CalendarRoutes,
      LiveRoutes,
      PaymentsRoutes,
      StudentsRoutes,
      MembershipRoutes,
      ProfileRoutes {}
}

const USUAL = { stack: 'App', header: 'navigationOptionWithBack' };

/** Every route of the app. Each feature has checked its rows against its own parameters. */
export const routeTable = joined([
  appRoutes,
  authRoutes,
  dashboardRoutes,
  enquiriesRoutes,
  messagingRoutes,
  enquiryDetailRoutes,
  transactionEnquiryRoutes,
  classesRoutes,
  calendarRoutes,
  liveRoutes,
  paymentsRoutes,
  studentsRoutes,
  membershipRoutes,
  profileRoutes,
]);

type NamesIn<Table> = Table extends unknown ? keyof Table : never;
type ClaimedTwice<Tables> = Tables extends readonly [infer First, ...infer Rest]
  ? (keyof First & NamesIn<Rest[number]>) | ClaimedTwice<Rest>
  : never;
type Distinct<Tables> = [ClaimedTwice<Tables>] extends [never]
  ? unknown
  : { claimedTwice: ClaimedTwice<Tables> };

/** Does not compile if two tables hold the same name: the later would win in silence. */
function joined<const Tables extends readonly object[]>(tables: Tables & Distinct<Tables>) {
  const rows = Object.entries<RouteRow>(Object.assign({}, ...tables));
  const whole = rows.map(([name, row]) => [name, { ...USUAL, ...row }]);
  return Object.fromEntries(whole) as Record<RouteName, RouteRow>;
}
