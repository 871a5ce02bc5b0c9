import type { NoParams, RouteRow, RouteRows } from '@/services/navigation/routes';

/** Handed on to the tabs. */
export type HomeParams = {
  /** The tab to show, by its key or its name. */
  routeName?: string;
  toShowNewDashboard2?: boolean;
  /** The label of the Demos tab's list to show first. */
  demoNav?: string;
};

export type DashboardRoutes = {
  DashboardNavigationDrawer: HomeParams;
  Dashboard: HomeParams;
  DrawerComponent: NoParams;
  ZendeskSupport: { showChatWindow?: boolean };
  GoogleChatbotSupport: NoParams;
  MyTaskList: NoParams;
};

const home: RouteRow<HomeParams> = {
  stack: 'App',
  header: 'noHeaderStyle',
  isStackRoot: true,
  momentary: ['routeName'],
  screen: () => import('./home/HomeShell').then((m) => m.loadHomeShell()),
};

export const dashboardRoutes: RouteRows<DashboardRoutes> = {
  DashboardNavigationDrawer: home,
  Dashboard: home,
  DrawerComponent: {
    header: 'noHeaderStyle',
    screen: () => import('./menu/DrawerComponent').then((m) => m.DrawerComponent),
  },
  ZendeskSupport: {
    header: 'noHeaderStyle',
    screen: () => import('./support/ZendeskSupport').then((m) => m.ZendeskSupport),
  },
  GoogleChatbotSupport: {
    screen: () => import('./support/GoogleChatbotSupport').then((m) => m.GoogleChatbotSupport),
  },
  MyTaskList: { screen: () => import('./learn/MyTaskList').then((m) => m.MyTaskList) },
};
