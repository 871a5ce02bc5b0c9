import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type ClassesRoutes = {
  MasterClassView: OpenParams;
  ClassHoursDetail: OpenParams;
  NewClassScheduleModal: OpenParams;
  NewClassScheduleEditModal: OpenParams;
  StudentAddedScreen: OpenParams;
};

export const classesRoutes: RouteRows<ClassesRoutes> = {
  MasterClassView: { stack: 'App', header: 'noHeaderStyle' },
  ClassHoursDetail: { stack: 'App', header: 'noHeaderStyle' },
  NewClassScheduleModal: { stack: 'App', header: 'noHeaderStyle' },
  NewClassScheduleEditModal: { stack: 'App', header: 'noHeaderStyle', subject: 'courseSessionId' },
  StudentAddedScreen: { stack: 'App', header: 'noHeaderStyle' },
};
