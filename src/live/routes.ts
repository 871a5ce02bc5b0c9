import type { Id, RouteRows } from '@/services/navigation/routes';
import type { CallSessionDetails } from '@/services/storage/CallSessionDetails';

type OutgoingCall = {
  callMember: Id | null | undefined;
  enquiryId?: Id | null;
  /** The name of the student who is called. */
  providerName?: string | null;
  toMemberPhotoURL?: string | null;
};

type CourseUnitParams = {
  courseDetail: { id: Id; name?: string | null };
  headerTitle?: string | null;
  itemIndex: number;
  /** Called with the server's reply once the unit is completed. */
  updateStateOnBack: (completed: { data: unknown; itemIndex: number }) => void;
};

const unitOf = ({ courseDetail }: Partial<CourseUnitParams>) => courseDetail?.id;

export type LiveRoutes = {
  VirtualCallScreen: { memberId: Id; enquiryId: Id };
  ConnectingCall: OutgoingCall | { data: CallSessionDetails };
  ConductedClassView: { sessionId: Id; updateStateOnBack?: () => void };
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
    title?: string;
  };
  BrivoloCourse: {
    /** Called after a unit was completed. */
    updateStateOnCallBack?: () => void;
  };
  DocumentUnit: CourseUnitParams;
  VideoUnit: CourseUnitParams;
  YoutubeVideoUnit: CourseUnitParams;
};

export const liveRoutes: RouteRows<LiveRoutes> = {
  VirtualCallScreen: { stack: 'App', header: 'noHeaderStyle', subject: 'memberId' },
  ConnectingCall: { stack: 'App', header: 'noHeaderStyle' },
  ConductedClassView: { stack: 'App', header: 'noHeaderStyle', subject: 'sessionId' },
  MarkAttendanceView: { stack: 'App', header: 'navigationOptionWithBack' },
  ClassSummary: { stack: 'App', header: 'noHeaderStyle', subject: 'sessionId' },
  ClaimPaidClass: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: ({ courseItem }) => courseItem?.sessionAttendeeInfo,
  },
  RecordingsChat: { stack: 'App', header: 'navigationOptionWithBack', subject: 'id' },
  RecordingsView: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: ({ id, recordingUrl }) => id || recordingUrl,
  },
  ZoomClassLauncher: { stack: 'App', header: 'navigationOptionWithBack', subject: 'liveClassId' },
  BrivoloCourse: { stack: 'App', header: 'navigationOptionWithBack' },
  DocumentUnit: { stack: 'App', header: 'noHeaderStyle', subject: unitOf },
  VideoUnit: { stack: 'App', header: 'noHeaderStyle', subject: unitOf },
  YoutubeVideoUnit: { stack: 'App', header: 'navigationOptionWithBack', subject: unitOf },
};
