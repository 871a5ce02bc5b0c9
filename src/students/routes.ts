import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

/** What the opener knows of a student. It may pass its whole record. */
export type KnownStudent = {
  attendeeId: Id | undefined;
  name?: string | null;
  enquiryId?: Id | null;
  category?: string | null;
  imageUrl?: string | null;
  phoneNumber?: string | null;
  unreadMessageCount?: number | null;
  isArchived?: boolean;
  verificationPending?: boolean;
  isStudentDeletedOrClosed?: boolean;
};

/** What the student's page hands its tabs. */
export type PageStudent = KnownStudent & { attendeeId: Id };

export type StudentsRoutes = {
  StudentNav: NoParams;
  EditStudentPage: { enquiryItem: { attendeeId: Id }; updateStateOnBack?: () => void };
  /** Part of the documented interface. Nothing here uses it yet. */
  ArchivedStudentListPage: NoParams;
  StudentFilterView: NoParams;
  LiveStudentView: {
    enquiryItem: KnownStudent;
    headerTitle?: string | null;
    /** The tab to show, also on a page that is open already; "INFO_STUDENT" is "Info". */
    initialRoute?: 'Schedule' | 'Content' | 'Info' | 'INFO_STUDENT';
    openAccTransfer?: boolean;
    openPastClassTab?: boolean;
  };
  GroupCreate: NoParams;
  GroupDetails: { batchId: Id };
  GroupAddStudent: { group: { groupId: Id; courseId: Id } };
};

export const studentsRoutes: RouteRows<StudentsRoutes> = {
  StudentNav: {
    header: 'noHeaderStyle',
    screen: () => import('./StudentNav').then((m) => m.StudentNavScreen),
  },
  EditStudentPage: {
    header: 'noHeaderStyle',
    screen: () => import('./edit/EditStudentPage').then((m) => m.EditStudentPage),
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
  },
  ArchivedStudentListPage: {
    screen: () => import('./archive/ArchivedStudentListPage').then((m) => m.ArchivedStudentListPage),
  },
  StudentFilterView: { screen: () => import('./filter/StudentFilterView').then((m) => m.StudentFilterView) },
  LiveStudentView: {
    header: 'noHeaderStyle',
    screen: () => import('./page/LiveStudentView').then((m) => m.LiveStudentView),
    momentary: ['initialRoute', 'openPastClassTab'],
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
  },
  GroupCreate: { screen: () => import('./groups/GroupCreate').then((m) => m.GroupCreate) },
  GroupDetails: {
    header: 'noHeaderStyle',
    screen: () => import('./groups/GroupDetails').then((m) => m.GroupDetails),
    subject: 'batchId',
  },
  GroupAddStudent: {
    screen: () => import('./groups/GroupAddStudent').then((m) => m.GroupAddStudent),
    subject: ({ group }) => group?.groupId,
  },
};
