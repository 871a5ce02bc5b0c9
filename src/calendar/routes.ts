import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

export type CalendarRoutes = {
  AcceptDemoClass: {
    enquiryId: Id | undefined;
    attendeeId: Id | null | undefined;
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnBack?: () => void;
  };
  CalendarPage: {
    /** Opens the form for a new class at once. */
    isTrialClass?: boolean;
    /** The enquiry on whose demo's day it opens. */
    demoOf?: Id;
  };
  /** Part of the documented interface. Nothing here uses it yet. */
  CalendarInitial: NoParams;
  /** Part of the documented interface. Nothing here uses it yet. */
  AvailableInitial: NoParams;
  SettingsPage: {
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnBack?: () => void;
  };
  DemoAvailability: {
    /** Part of the documented interface. Nothing here uses it yet. */
    refreshAvailability?: () => void;
  };
  TrainingModeInfo: NoParams;
  SlotSelectionScreen: {
    enquiryId: Id | undefined;
    enquiryHeader: {
      name?: string | null;
      seekerMemberId?: Id | null;
      coinsNeededToBookDemo?: number | null;
      coinBalance?: number | null;
    };
    /** A booked demo is moved: that of `sessionId` and `attendeeId`. */
    isReschedule?: boolean;
    sessionId?: Id | null;
    attendeeId?: Id | null;
    /** Called after a booking. */
    refreshEnquiry?: () => void;
  };
};

const screens = () => import('./screens');

export const calendarRoutes: RouteRows<CalendarRoutes> = {
  AcceptDemoClass: { subject: 'enquiryId', screen: () => screens().then((m) => m.AcceptDemoClass) },
  CalendarPage: { header: 'noHeaderStyle', screen: () => screens().then((m) => m.CalendarPage) },
  CalendarInitial: { screen: () => screens().then((m) => m.CalendarInitial) },
  AvailableInitial: { screen: () => screens().then((m) => m.AvailableInitial) },
  SettingsPage: { screen: () => screens().then((m) => m.SettingsPage) },
  DemoAvailability: { header: 'noHeaderStyle', screen: () => screens().then((m) => m.DemoAvailability) },
  TrainingModeInfo: { screen: () => screens().then((m) => m.TrainingModeInfo) },
  SlotSelectionScreen: { subject: 'enquiryId', screen: () => screens().then((m) => m.SlotSelectionScreen) },
};
