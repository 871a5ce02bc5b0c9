import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

/** What the opener knows of a student. It may pass its whole record. */
type KnownStudent = {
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

/** `refreshList` reloads the groups tab; each screen hands it on. */
type GroupFlow = { refreshList: () => void };

export type StudentsRoutes = {
  StudentNav: NoParams;
  EditStudentPage: { enquiryItem: { attendeeId: Id }; updateStateOnBack?: () => void };
  ArchivedStudentListPage: NoParams;
  StudentFilterView: NoParams;
  LiveStudentView: {
    enquiryItem: KnownStudent;
    headerTitle?: string | null;
    /** The first tab; "INFO_STUDENT" is "Info". */
    initialRoute?: 'Schedule' | 'Content' | 'Info' | 'INFO_STUDENT';
    openAccTransfer?: boolean;
    openPastClassTab?: boolean;
    courseDetail?: { progress?: number | null };
    updateStateOnBack?: () => void;
  };
  GroupCreate: GroupFlow;
  GroupDetails: GroupFlow & { batchId: Id };
  GroupAddStudent: GroupFlow & { group: { groupId: Id; courseId: Id } };
};

export const studentsRoutes: RouteRows<StudentsRoutes> = {
  StudentNav: { stack: 'App', header: 'noHeaderStyle' },
  EditStudentPage: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
  },
  ArchivedStudentListPage: { stack: 'App', header: 'navigationOptionWithBack' },
  StudentFilterView: { stack: 'App', header: 'navigationOptionWithBack' },
  LiveStudentView: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: ({ enquiryItem }) => enquiryItem?.attendeeId,
  },
  GroupCreate: { stack: 'App', header: 'navigationOptionWithBack' },
  GroupDetails: { stack: 'App', header: 'noHeaderStyle', subject: 'batchId' },
  GroupAddStudent: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: ({ group }) => group?.groupId,
  },
};
