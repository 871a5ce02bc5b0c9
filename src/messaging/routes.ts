import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type MessagingRoutes = {
  StudentMessageScreen: OpenParams;
  EnquiryMessageView: OpenParams;
  FileViewer: OpenParams;
  NewMessageList: OpenParams;
  NewBatchMessageScreen: OpenParams;
  ShareContentScreen: OpenParams;
  NewMessageScreen: OpenParams;
  MediaViewer: OpenParams;
  BrivoloFileManager: OpenParams;
  AllClassRecordings: OpenParams;
};

export const messagingRoutes: RouteRows<MessagingRoutes> = {
  StudentMessageScreen: { stack: 'App', header: 'navigationOptionWithBack', subject: 'attendeeId' },
  EnquiryMessageView: { stack: 'App', header: 'noHeaderStyle', subject: 'enquiryId' },
  FileViewer: { stack: 'App', header: 'navigationOptionWithBack' },
  NewMessageList: { stack: 'App', header: 'noHeaderStyle' },
  NewBatchMessageScreen: { stack: 'App', header: 'noHeaderStyle', subject: 'batchId' },
  ShareContentScreen: { stack: 'App', header: 'noHeaderStyle' },
  NewMessageScreen: { stack: 'App', header: 'noHeaderStyle', subject: 'seekerMemberId' },
  MediaViewer: { stack: 'App', header: 'navigationOptionWithBack' },
  BrivoloFileManager: { stack: 'App', header: 'noHeaderStyle' },
  AllClassRecordings: { stack: 'App', header: 'noHeaderStyle' },
};
