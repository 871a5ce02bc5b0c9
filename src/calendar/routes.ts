import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type CalendarRoutes = {
  AcceptDemoClass: OpenParams;
  CalendarPage: OpenParams;
  CalendarInitial: OpenParams;
  AvailableInitial: OpenParams;
  SettingsPage: OpenParams;
  DemoAvailability: OpenParams;
  TrainingModeInfo: OpenParams;
  SlotSelectionScreen: OpenParams;
};

export const calendarRoutes: RouteRows<CalendarRoutes> = {
  AcceptDemoClass: { stack: 'App', header: 'navigationOptionWithBack' },
  CalendarPage: { stack: 'App', header: 'navigationOptionWithBack' },
  CalendarInitial: { stack: 'App', header: 'navigationOptionWithBack' },
  AvailableInitial: { stack: 'App', header: 'navigationOptionWithBack' },
  SettingsPage: { stack: 'App', header: 'navigationOptionWithBack' },
  DemoAvailability: { stack: 'App', header: 'noHeaderStyle' },
  TrainingModeInfo: { stack: 'App', header: 'navigationOptionWithBack' },
  SlotSelectionScreen: { stack: 'App', header: 'navigationOptionWithBack' },
};
