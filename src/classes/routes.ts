import type { Id, RouteRows } from '@/services/navigation/routes';

/** Part of the documented interface. Nothing here uses it yet. */
type AfterSaving = { refreshCalendarEvents?: () => void };

type InvitedStudent = {
  attendeeId: Id;
  attendeeName?: string | null;
  courseName?: string | null;
  /** A photo's address, or a colour. */
  imageUrl?: string | null;
  phone?: string | null;
  completedHours?: number | null;
  totalHours?: number | null;
  hideDelete?: boolean;
};

type InvitedGroup = {
  type: 'batch';
  batchId: Id;
  batchName?: string | null;
  courseName?: string | null;
  batchColour?: string | null;
  studentCount?: number | null;
  /** The members' names, joined by ",". */
  students?: string | null;
};

export type MasterClassEvent = {
  courseSessionId: Id;
  courseId?: Id | null;
  categoryName?: string | null;
  /** "DD-MM-YYYY"; the times are "HH:mm A". */
  date: string;
  startTime: string;
  endTime: string;
  duration?: number | null;
  attendeeCount?: number | null;
  recordingUrl?: string | null;
};

export type ClassesRoutes = {
  MasterClassView: { event: MasterClassEvent; isPastClass: boolean };
  ConductedClassView: {
    sessionId: Id;
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnBack?: () => void;
  };
  ClassHoursDetail: {
    hours?: number;
    completedPaidTaughtHours?: number;
    totalStudentsTaught?: number;
    totalClassesTaken?: number;
  };
  NewClassScheduleModal: AfterSaving & {
    selectedDate: Date;
    /** Of these two only the time of day counts. */
    eventStart: Date;
    eventEnd: Date;
    /** Invited from the start. */
    attendeeItem?: InvitedStudent | InvitedGroup;
    showInviteStudentsBlock: boolean;
  };
  NewClassScheduleEditModal: AfterSaving & {
    courseSessionId: Id;
    /** "HH:mm A": the key under which the reply holds this occurrence. */
    startTime: string;
    isTrialBooked?: boolean;
    /** The class has just been made. */
    isResult?: boolean;
    /** An earlier try has made it, before the provider's last changes to the form. */
    lacksChanges?: boolean;
    /** Opened from the live-class bar, which `refreshPopup` reloads. */
    isFromPopup?: boolean;
    refreshPopup?: () => void;
  };
  StudentAddedScreen: { inviteLink: string };
};

/** The form reads its parameters once, so it opens anew for another student, group or hour of the calendar. */
function invitedTo({ attendeeItem, eventStart }: Partial<ClassesRoutes['NewClassScheduleModal']>) {
  if (!attendeeItem) return String(eventStart);
  return 'batchId' in attendeeItem ? `group ${attendeeItem.batchId}` : attendeeItem.attendeeId;
}

export const classesRoutes: RouteRows<ClassesRoutes> = {
  MasterClassView: {
    header: 'noHeaderStyle',
    subject: ({ event }) => event?.courseSessionId,
    screen: () => import('./scheduled/MasterClassView').then((m) => m.MasterClassView),
  },
  ConductedClassView: {
    header: 'noHeaderStyle',
    screen: () => import('./held/ConductedClassView').then((m) => m.ConductedClassView),
    subject: 'sessionId',
  },
  ClassHoursDetail: {
    header: 'noHeaderStyle',
    screen: () => import('./ClassHoursDetail').then((m) => m.ClassHoursDetail),
  },
  NewClassScheduleModal: {
    header: 'noHeaderStyle',
    subject: invitedTo,
    screen: () => import('./form/NewClassScheduleModal').then((m) => m.NewClassScheduleModal),
  },
  NewClassScheduleEditModal: {
    header: 'noHeaderStyle',
    subject: 'courseSessionId',
    screen: () => import('./scheduled/NewClassScheduleEditModal').then((m) => m.NewClassScheduleEditModal),
  },
  StudentAddedScreen: {
    header: 'noHeaderStyle',
    subject: 'inviteLink',
    screen: () => import('./add-student/StudentAddedScreen').then((m) => m.StudentAddedScreen),
  },
};
