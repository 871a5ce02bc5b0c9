import type { NoParams, OpenParams, RouteRow, RouteRows } from '@/services/navigation/routes';

/** Whatever else an opener passes is handed on to the tabs. */
export type HomeParams = OpenParams & {
  /** The tab to show, by its key or its name. */
  routeName?: string;
  toShowNewDashboard2?: boolean;
};

export type DashboardRoutes = {
  DashboardNavigationDrawer: HomeParams;
  Dashboard: HomeParams;
  DrawerComponent: NoParams;
  ZendeskSupport: { showChatWindow?: boolean };
  GoogleChatbotSupport: NoParams;
  MyTaskList: NoParams;
};

const screens = () => import('./screens');

const home: RouteRow<HomeParams> = {
  stack: 'App',
  header: 'noHeaderStyle',
  isStackRoot: true,
  momentary: ['routeName'],
  screen: () => screens().then((m) => m.loadHomeShell()),
};

export const dashboardRoutes: RouteRows<DashboardRoutes> = {
  DashboardNavigationDrawer: home,
  Dashboard: home,
  DrawerComponent: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.DrawerComponent),
  },
  ZendeskSupport: { stack: 'App', header: 'noHeaderStyle' },
  GoogleChatbotSupport: { stack: 'App', header: 'navigationOptionWithBack' },
  MyTaskList: { stack: 'App', header: 'navigationOptionWithBack' },
};
