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

export const calendarRoutes: RouteRows<CalendarRoutes> = {
  AcceptDemoClass: {
    subject: 'enquiryId',
    screen: () => import('./acceptance/AcceptDemoClass').then((m) => m.AcceptDemoClass),
  },
  CalendarPage: {
    header: 'noHeaderStyle',
    screen: () => import('./page/CalendarPage').then((m) => m.CalendarPage),
  },
  CalendarInitial: { screen: () => import('./page/CalendarInitial').then((m) => m.CalendarInitial) },
  AvailableInitial: {
    screen: () => import('./availability/AvailableInitial').then((m) => m.AvailableInitial),
  },
  SettingsPage: { screen: () => import('./sync/SettingsPage').then((m) => m.SettingsPage) },
  DemoAvailability: {
    header: 'noHeaderStyle',
    screen: () => import('./availability/DemoAvailability').then((m) => m.DemoAvailability),
  },
  TrainingModeInfo: { screen: () => import('./acceptance/TrainingModeInfo').then((m) => m.TrainingModeInfo) },
  SlotSelectionScreen: {
    subject: 'enquiryId',
    screen: () => import('./booking/SlotSelectionScreen').then((m) => m.SlotSelectionScreen),
  },
};
