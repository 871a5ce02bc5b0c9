import type { SharedItem } from '@/platform/outside/sharedItems';
import type { Id, NoParams, RouteRows, UpdateStateOnBack } from '@/services/navigation/routes';

export type { Id };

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

type StoredFile = {
  id: Id;
  fileName?: string | null;
  mime?: string | null;
  type?: string | null;
  fileContentUrl?: string | null;
};

type ChosenRecording = {
  liveClassId: Id;
  title: string;
  contentName?: string | null;
  isClassRecording: true;
};

export type MessagingRoutes = {
  StudentMessageScreen: { enquiryItem: { attendeeId: Id }; headerTitle?: string | null };
  EnquiryMessageView: {
    enquiryId: Id;
    seekerMemberId: Id | null | undefined;
    enquiryItem: ChatEnquiry & { isTrialClass?: boolean | null; buttonType?: string | null };
    /** For the dialler, where the provider does not transact through the platform. */
    enquiryHeader?: { phoneNumber?: string | null };
    name?: string | null;
    category?: string | null;
    headerTitle?: string | null;
    isArchived?: boolean;
    from?: string;
    updateStateOnBack?: () => void;
    /** The next steps that the call dialog offers. */
    goToRequestPayment?: () => void;
    goToDemoSlotBookingScreen?: () => void;
  };
  FileViewer: {
    item: { contentType?: string | null; contentName?: string | null; name?: string | null };
    url: string;
    canDownload?: boolean;
  };
  NewMessageList: NoParams;
  NewBatchMessageScreen: Pick<ChatOpenParams, 'messageThreadId' | 'enquiryItem' | 'updateStateOnBack'> & {
    batchId: Id;
  };
  ShareContentScreen: { files: SharedItem[] };
  NewMessageScreen: ChatOpenParams;
  MediaViewer: { uri: string; header?: string };
  BrivoloFileManager: { sendExistingAttachment: (files: StoredFile[], source: 'BRIVOLO_FILE') => void };
  AllClassRecordings: {
    sendExistingAttachment: (recordings: ChosenRecording[], source: 'CLASS_RECORDING') => void;
  };
};

const screens = () => import('./screens');

export const messagingRoutes: RouteRows<MessagingRoutes> = {
  StudentMessageScreen: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
  },
  EnquiryMessageView: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () => import('./enquiry/EnquiryMessageView').then((m) => m.EnquiryMessageView),
  },
  FileViewer: { stack: 'App', header: 'navigationOptionWithBack', subject: 'url' },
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
  MediaViewer: { stack: 'App', header: 'navigationOptionWithBack', subject: 'uri' },
  BrivoloFileManager: { stack: 'App', header: 'noHeaderStyle' },
  AllClassRecordings: { stack: 'App', header: 'noHeaderStyle' },
};
