import type { SharedItem } from '@/platform/outside/sharedItems';
import type { Id, NoParams, RouteRows, UpdateStateOnBack } from '@/services/navigation/routes';
import type { ChosenRecording, StoredFile } from './stored-files/api';

export type { Id };

/** What a chat knows of the enquiry or the course behind it. Callers may pass their whole record. */
export type ChatEnquiry = {
  /** Empty for an enrolled student whom no enquiry backs. */
  enquiryId?: Id | null;
  attendeeId?: Id | null;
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
};

export type MessagingRoutes = {
  /** Part of the documented interface. Nothing here uses it yet. */
  StudentMessageScreen: { enquiryItem: { attendeeId: Id }; headerTitle?: string | null };
  /** Part of the documented interface. Nothing here uses it yet. */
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
  NewBatchMessageScreen: Pick<
    ChatOpenParams,
    'messageThreadId' | 'headerTitle' | 'enquiryItem' | 'updateStateOnBack'
  > & {
    batchId: Id;
  };
  ShareContentScreen: { files: SharedItem[] };
  NewMessageScreen: ChatOpenParams;
  /** Part of the documented interface. Nothing here uses it yet. */
  MediaViewer: { uri: string; header?: string };
  BrivoloFileManager: {
    chatKey: string;
    sendExistingAttachment: (files: StoredFile[], source: 'BRIVOLO_FILE') => void;
  };
  AllClassRecordings: {
    chatKey: string;
    sendExistingAttachment: (recordings: ChosenRecording[], source: 'CLASS_RECORDING') => void;
  };
};

export const messagingRoutes: RouteRows<MessagingRoutes> = {
  StudentMessageScreen: {
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
    screen: () => import('./enrolled/StudentMessageScreen').then((m) => m.StudentMessageScreen),
  },
  EnquiryMessageView: {
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () => import('./enquiry/EnquiryMessageView').then((m) => m.EnquiryMessageView),
  },
  FileViewer: { subject: 'url', screen: () => import('./viewers/FileViewer').then((m) => m.FileViewer) },
  NewMessageList: {
    header: 'noHeaderStyle',
    screen: () => import('./threads/NewMessageList').then((m) => m.NewMessageListScreen),
  },
  NewBatchMessageScreen: {
    header: 'noHeaderStyle',
    subject: 'batchId',
    screen: () => import('./group/NewBatchMessageScreen').then((m) => m.NewBatchMessageScreen),
  },
  ShareContentScreen: {
    header: 'noHeaderStyle',
    // A share that comes while another is being sent must not be closed with that one.
    subject: ({ files }) => JSON.stringify(files),
    screen: () => import('./sharing/ShareContentScreen').then((m) => m.ShareContentScreen),
  },
  NewMessageScreen: {
    header: 'noHeaderStyle',
    subject: 'seekerMemberId',
    // The next opener may mean another child of the same parent.
    momentary: ['attendeeId'],
    screen: () => import('./chat/NewMessageScreen').then((m) => m.NewMessageScreen),
  },
  MediaViewer: { subject: 'uri', screen: () => import('./viewers/MediaViewer').then((m) => m.MediaViewer) },
  BrivoloFileManager: {
    header: 'noHeaderStyle',
    subject: 'chatKey',
    screen: () => import('./stored-files/BrivoloFileManager').then((m) => m.BrivoloFileManager),
  },
  AllClassRecordings: {
    header: 'noHeaderStyle',
    subject: 'chatKey',
    screen: () => import('./stored-files/AllClassRecordings').then((m) => m.AllClassRecordings),
  },
};
