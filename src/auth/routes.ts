import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

type TrainingBookingParams = {
  isFromOnboardingFlow?: boolean;
  /** The booking view at once, without the explainer. */
  showCalendly?: boolean;
  /** Part of the documented interface. Nothing here uses it yet. */
  updateStateOnBack?: () => void;
};

/** `fromDashboard`: started from the signed-in app, not in onboarding. */
type PartnershipParams = { fromDashboard?: boolean };

/** `fromDetailScreen`: the page below has opened the step. The partnership checklist gives both. */
type ChecklistStepParams = { fromDetailScreen?: boolean; refreshScreen?: () => void };

export type AuthRoutes = {
  ProfileClosed: NoParams;
  /** Part of the documented interface. Nothing here uses it yet. */
  PerformingUpgradePage: NoParams;
  /** Part of the documented interface. Nothing here uses it yet. */
  NoInternetConnectionPage: NoParams;
  CalendlyScreen: TrainingBookingParams;
  SwitchUserPage: NoParams;
  SwitchBackToAdminPage: NoParams;
  NpsPage: {
    /** The reply that led here. */
    data?: { npsFormId?: Id | null };
  };
  ThankyouFeedbackPage: NoParams;
  HomeScreen: NoParams;
  Incomplete: NoParams;
  WrongAppScreen: NoParams;
  SwitchUserAdmin: { isFromStudentAdmin?: boolean };
  SignUp: NoParams;
  VerifyEmailOtp: NoParams;
  VerifyPhone: NoParams;
  FreeTrialInfo: NoParams;
  Login: NoParams;
  MainEnrollmentPage: NoParams;
  HowBrivoloPartnership: PartnershipParams;
  IdentityUploadPage: ChecklistStepParams;
  AllSignUpInfo: PartnershipParams;
  BecomePartner: PartnershipParams;
  WelcomePartnershipPage: NoParams;
  InitialAvailability: NoParams;
  UploadPhotoEnrollPage: ChecklistStepParams;
  SummaryPage: NoParams;
  CreateContactPage: NoParams;
  AddMoreCategoryPage: NoParams;
  AddCategoryInformation: NoParams;
  CalendlyScreenForAuth: TrainingBookingParams;
  Inactive: NoParams;
  Reject: NoParams;
};

export const authRoutes: RouteRows<AuthRoutes> = {
  ProfileClosed: {
    header: 'noHeaderStyle',
    screen: () => import('./account-states/accountStateScreens').then((m) => m.ProfileClosedScreen),
  },
  PerformingUpgradePage: {
    header: 'noHeaderStyle',
    screen: () => import('./account-states/serviceStateScreens').then((m) => m.PerformingUpgradeScreen),
  },
  NoInternetConnectionPage: {
    header: 'noHeaderStyle',
    screen: () => import('./account-states/serviceStateScreens').then((m) => m.NoInternetConnectionScreen),
  },
  CalendlyScreen: {
    screen: () => import('./partnership/training/CalendlyScreen').then((m) => m.CalendlyScreen),
  },
  SwitchUserPage: { screen: () => import('./member-switch/SwitchUserPage').then((m) => m.SwitchUserPage) },
  SwitchBackToAdminPage: {
    stack: 'either',
    header: 'noHeaderStyle',
    screen: () => import('./member-switch/SwitchBackToAdminPage').then((m) => m.SwitchBackToAdminPage),
  },
  NpsPage: { header: 'noHeaderStyle', screen: () => import('./survey/NpsPage').then((m) => m.NpsPage) },
  ThankyouFeedbackPage: {
    header: 'noHeaderStyle',
    screen: () => import('./survey/ThankyouFeedbackPage').then((m) => m.ThankyouFeedbackPage),
  },
  HomeScreen: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    isStackRoot: true,
    screen: () => import('./welcome/HomeScreen').then((m) => m.HomeScreen),
  },
  Incomplete: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => import('./account-states/accountStateScreens').then((m) => m.IncompleteScreen),
  },
  WrongAppScreen: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => import('./account-states/WrongAppScreen').then((m) => m.WrongAppScreen),
  },
  SwitchUserAdmin: {
    stack: 'Auth',
    screen: () => import('./member-switch/SwitchUserPage').then((m) => m.SwitchUserPage),
  },
  SignUp: {
    stack: 'Auth',
    header: 'navigationOptionWithBackNoElevation',
    screen: () => import('./sign-up/form/SignUp').then((m) => m.SignUp),
  },
  VerifyEmailOtp: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    noSwipeBack: true,
    screen: () => import('./sign-up/contact/VerifyEmailOtp').then((m) => m.VerifyEmailOtp),
  },
  VerifyPhone: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    noSwipeBack: true,
    screen: () => import('./sign-up/contact/VerifyPhone').then((m) => m.VerifyPhone),
  },
  FreeTrialInfo: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => import('./partnership/joining/FreeTrialInfo').then((m) => m.FreeTrialInfo),
  },
  Login: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => import('./login/LoginScreen').then((m) => m.LoginScreen),
  },
  MainEnrollmentPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    noSwipeBack: true,
    screen: () => import('./sign-up/main-category/MainEnrollmentPage').then((m) => m.MainEnrollmentPage),
  },
  // The application and its two uploads also open over an enquiry, to which Back must return.
  HowBrivoloPartnership: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () =>
      import('./partnership/application/HowBrivoloPartnership').then((m) => m.HowBrivoloPartnership),
  },
  IdentityUploadPage: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => import('./sign-up/profile-steps/IdentityUploadPage').then((m) => m.IdentityUploadPage),
  },
  AllSignUpInfo: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => import('./partnership/application/AllSignUpInfo').then((m) => m.AllSignUpInfo),
  },
  BecomePartner: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => import('./partnership/application/BecomePartner').then((m) => m.BecomePartner),
  },
  WelcomePartnershipPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () =>
      import('./partnership/joining/WelcomePartnershipPage').then((m) => m.WelcomePartnershipPage),
  },
  InitialAvailability: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => import('./partnership/joining/InitialAvailability').then((m) => m.InitialAvailability),
  },
  UploadPhotoEnrollPage: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () =>
      import('./sign-up/profile-steps/UploadPhotoEnrollPage').then((m) => m.UploadPhotoEnrollPage),
  },
  SummaryPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => import('./sign-up/profile-steps/SummaryPage').then((m) => m.SummaryPage),
  },
  CreateContactPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => import('./sign-up/contact/CreateContactPage').then((m) => m.CreateContactPage),
  },
  AddMoreCategoryPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () =>
      import('./sign-up/further-categories/AddMoreCategoryPage').then((m) => m.AddMoreCategoryPage),
  },
  AddCategoryInformation: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () =>
      import('./sign-up/further-categories/AddCategoryInformation').then((m) => m.AddCategoryInformation),
  },
  CalendlyScreenForAuth: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => import('./partnership/training/CalendlyScreen').then((m) => m.CalendlyScreen),
  },
  Inactive: {
    stack: 'Auth',
    header: 'default',
    screen: () => import('./account-states/accountStateScreens').then((m) => m.InactiveScreen),
  },
  Reject: {
    stack: 'Auth',
    header: 'default',
    screen: () => import('./account-states/accountStateScreens').then((m) => m.RejectScreen),
  },
};
