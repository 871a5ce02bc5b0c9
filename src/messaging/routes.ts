import type { OpenParams, RouteRows, UpdateStateOnBack } from '@/services/navigation/routes';

/** Numbers from lists, texts from links and push messages. */
export type Id = number | string;

/** What a chat knows of the enquiry or the course behind it. Callers may pass their whole record. */
export type ChatEnquiry = {
  /** Empty for an enrolled student whom no enquiry backs. */
  enquiryId?: Id | null;
  name?: string | null;
  categoryName?: string | null;
  /** "Student", "Demo" or "Enquiry". */
  messageMemberType?: string | null;
  enquiryType?: string | null;
  masterClassTitle?: string | null;
  enquiryStatus?: string | null;
};

export type ChatOpenParams = {
  seekerMemberId: Id;
  /** Empty while the pair may have no thread yet. */
  messageThreadId?: Id | null;
  headerTitle?: string | null;
  attendeeId?: Id | null;
  /** Called when the chat is left. */
  updateStateOnBack?: UpdateStateOnBack;
  enquiryItem?: ChatEnquiry;
  // Callers pass these three; they change nothing.
  showAttachment?: boolean;
  fromStudentInfoTab?: boolean;
  refreshScreen?: boolean;
};

export type MessagingRoutes = {
  StudentMessageScreen: OpenParams;
  EnquiryMessageView: OpenParams;
  FileViewer: OpenParams;
  NewMessageList: OpenParams;
  NewBatchMessageScreen: OpenParams;
  ShareContentScreen: OpenParams;
  NewMessageScreen: ChatOpenParams;
  MediaViewer: OpenParams;
  BrivoloFileManager: OpenParams;
  AllClassRecordings: OpenParams;
};

const screens = () => import('./screens');

export const messagingRoutes: RouteRows<MessagingRoutes> = {
  StudentMessageScreen: { stack: 'App', header: 'navigationOptionWithBack', subject: 'attendeeId' },
  EnquiryMessageView: { stack: 'App', header: 'noHeaderStyle', subject: 'enquiryId' },
  FileViewer: { stack: 'App', header: 'navigationOptionWithBack' },
  NewMessageList: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.NewMessageListScreen),
  },
  NewBatchMessageScreen: { stack: 'App', header: 'noHeaderStyle', subject: 'batchId' },
  ShareContentScreen: { stack: 'App', header: 'noHeaderStyle' },
  NewMessageScreen: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: 'seekerMemberId',
    screen: () => screens().then((m) => m.NewMessageScreen),
  },
  MediaViewer: { stack: 'App', header: 'navigationOptionWithBack' },
  BrivoloFileManager: { stack: 'App', header: 'noHeaderStyle' },
  AllClassRecordings: { stack: 'App', header: 'noHeaderStyle' },
};
