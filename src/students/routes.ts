import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type StudentsRoutes = {
  StudentNav: OpenParams;
  EditStudentPage: OpenParams;
  ArchivedStudentListPage: OpenParams;
  StudentFilterView: OpenParams;
  LiveStudentView: OpenParams;
  GroupCreate: OpenParams;
  GroupDetails: OpenParams;
  GroupAddStudent: OpenParams;
};

export const studentsRoutes: RouteRows<StudentsRoutes> = {
  StudentNav: { stack: 'App', header: 'noHeaderStyle' },
  EditStudentPage: { stack: 'App', header: 'noHeaderStyle' },
  ArchivedStudentListPage: { stack: 'App', header: 'navigationOptionWithBack' },
  StudentFilterView: { stack: 'App', header: 'navigationOptionWithBack' },
  LiveStudentView: { stack: 'App', header: 'noHeaderStyle', subject: 'attendeeId' },
  GroupCreate: { stack: 'App', header: 'navigationOptionWithBack' },
  GroupDetails: { stack: 'App', header: 'noHeaderStyle' },
  GroupAddStudent: { stack: 'App', header: 'navigationOptionWithBack' },
};
