import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type LiveRoutes = {
  VirtualCallScreen: OpenParams;
  ConnectingCall: OpenParams;
  ConductedClassView: OpenParams;
  MarkAttendanceView: OpenParams;
  ClassSummary: OpenParams;
  ClaimPaidClass: OpenParams;
  RecordingsChat: OpenParams;
  RecordingsView: OpenParams;
  ZoomClassLauncher: OpenParams;
  BrivoloCourse: OpenParams;
  DocumentUnit: OpenParams;
  VideoUnit: OpenParams;
  YoutubeVideoUnit: OpenParams;
};

export const liveRoutes: RouteRows<LiveRoutes> = {
  VirtualCallScreen: { stack: 'App', header: 'noHeaderStyle' },
  ConnectingCall: { stack: 'App', header: 'noHeaderStyle' },
  ConductedClassView: { stack: 'App', header: 'noHeaderStyle', subject: 'courseSessionId' },
  MarkAttendanceView: { stack: 'App', header: 'navigationOptionWithBack' },
  ClassSummary: { stack: 'App', header: 'noHeaderStyle' },
  ClaimPaidClass: { stack: 'App', header: 'noHeaderStyle' },
  RecordingsChat: { stack: 'App', header: 'navigationOptionWithBack' },
  RecordingsView: { stack: 'App', header: 'noHeaderStyle' },
  ZoomClassLauncher: { stack: 'App', header: 'navigationOptionWithBack', subject: 'liveClassId' },
  BrivoloCourse: { stack: 'App', header: 'navigationOptionWithBack' },
  DocumentUnit: { stack: 'App', header: 'noHeaderStyle' },
  VideoUnit: { stack: 'App', header: 'noHeaderStyle' },
  YoutubeVideoUnit: { stack: 'App', header: 'navigationOptionWithBack' },
};
