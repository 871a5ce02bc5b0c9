import type { Id, RouteRows } from '@/services/navigation/routes';
import type { CallSessionDetails } from '@/services/storage/CallSessionDetails';

export type OutgoingCall = {
  callMember: Id | null | undefined;
  enquiryId?: Id | null;
  /** The name of the student who is called. */
  providerName?: string | null;
  toMemberPhotoURL?: string | null;
};

export type CourseUnitParams = {
  courseDetail: { id?: Id; name?: string | null };
  headerTitle?: string | null;
  itemIndex: number;
  /** Called with the server's reply once the unit is completed. */
  updateStateOnBack: (completed: { data: unknown; itemIndex: number }) => void;
};

const unitOf = ({ courseDetail }: Partial<CourseUnitParams>) => courseDetail?.id;

const callOf = ({ data, callMember }: LiveRoutes['ConnectingCall']) =>
  data ? data.messageId : `to ${callMember}`;

export type LiveRoutes = {
  VirtualCallScreen: { memberId: Id; enquiryId: Id };
  /** With `data`, a call that a student has made. */
  ConnectingCall: Partial<OutgoingCall> & { data?: CallSessionDetails };
  MarkAttendanceView: {
    /** The card to bring into view. */
    pendingItem?: { sessionId: Id };
  };
  ClassSummary: { sessionId: Id };
  ClaimPaidClass: {
    /** The first opens the form, the others the claim's status. */
    showButton:
      | 'CLAIM_CLASS_PAID'
      | 'CLAIM_SUBMITTED'
      | 'CLAIM_ACCEPTED'
      | 'CLAIM_REJECTED'
      | 'CLAIM_DISPUTED';
    sessionId: Id;
    attendeeId: Id;
    courseItem: { sessionAttendeeInfo: Id };
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnBack?: () => void;
  };
  RecordingsChat: { id: Id };
  RecordingsView: {
    /** The live class. Without it, `recordingUrl` is played. */
    id?: Id | null;
    recordingUrl?: string | null;
    courseTitle?: string | null;
  };
  ZoomClassLauncher: {
    liveClassId: Id | undefined;
    sessionId?: Id | null;
    autoLaunchClass?: boolean;
    /** The phone has closed the app behind the class. */
    hasJoined?: boolean;
    title?: string;
  };
  BrivoloCourse: {
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnCallBack?: () => void;
  };
  DocumentUnit: CourseUnitParams;
  VideoUnit: CourseUnitParams;
  YoutubeVideoUnit: CourseUnitParams;
};

// What the app needs of this feature outside any screen.
export const loadCallListener = () => import('./calls/CallListener');
export const loadLiveClassPopup = () => import('./class-popup/LiveClassPopup');

export const liveRoutes: RouteRows<LiveRoutes> = {
  VirtualCallScreen: {
    header: 'noHeaderStyle',
    screen: () => import('./calls/VirtualCallScreen').then((m) => m.VirtualCallScreen),
    subject: 'memberId',
  },
  ConnectingCall: {
    // A call is taken in the midst of signing up, too.
    stack: 'either',
    header: 'noHeaderStyle',
    screen: () => import('./calls/ConnectingCall').then((m) => m.ConnectingCall),
    subject: callOf,
    isCall: true,
  },
  MarkAttendanceView: {
    screen: () => import('./attendance/MarkAttendanceView').then((m) => m.MarkAttendanceView),
  },
  ClassSummary: {
    header: 'noHeaderStyle',
    screen: () => import('./summary/ClassSummary').then((m) => m.ClassSummary),
    subject: 'sessionId',
  },
  ClaimPaidClass: {
    header: 'noHeaderStyle',
    screen: () => import('./claim/ClaimPaidClass').then((m) => m.ClaimPaidClass),
    subject: ({ courseItem }) => courseItem?.sessionAttendeeInfo,
  },
  RecordingsChat: {
    screen: () => import('./recordings/RecordingsChat').then((m) => m.RecordingsChat),
    subject: 'id',
  },
  RecordingsView: {
    header: 'noHeaderStyle',
    screen: () => import('./recordings/RecordingsView').then((m) => m.RecordingsView),
    subject: ({ id, recordingUrl }) => id || recordingUrl,
  },
  ZoomClassLauncher: {
    screen: () => import('./launcher/ZoomClassLauncher').then((m) => m.ZoomClassLauncher),
    subject: ({ liveClassId, sessionId }) => liveClassId || sessionId,
  },
  BrivoloCourse: { screen: () => import('./course/BrivoloCourse').then((m) => m.BrivoloCourse) },
  DocumentUnit: { screen: () => import('./course/viewers').then((m) => m.DocumentUnit), subject: unitOf },
  VideoUnit: { screen: () => import('./course/viewers').then((m) => m.VideoUnit), subject: unitOf },
  YoutubeVideoUnit: {
    screen: () => import('./course/viewers').then((m) => m.YoutubeVideoUnit),
    subject: unitOf,
  },
};
