import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type DashboardRoutes = {
  DashboardNavigationDrawer: OpenParams;
  Dashboard: OpenParams;
  DrawerComponent: OpenParams;
  ZendeskSupport: OpenParams;
  GoogleChatbotSupport: OpenParams;
  MyTaskList: OpenParams;
};

export const dashboardRoutes: RouteRows<DashboardRoutes> = {
  DashboardNavigationDrawer: {
    stack: 'App',
    header: 'noHeaderStyle',
    isStackRoot: true,
    momentary: ['routeName'],
  },
  Dashboard: { stack: 'App', header: 'noHeaderStyle', isStackRoot: true, momentary: ['routeName'] },
  DrawerComponent: { stack: 'App', header: 'noHeaderStyle' },
  ZendeskSupport: { stack: 'App', header: 'noHeaderStyle' },
  GoogleChatbotSupport: { stack: 'App', header: 'navigationOptionWithBack' },
  MyTaskList: { stack: 'App', header: 'navigationOptionWithBack' },
};
