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

const screens = () => import('./screens');
const signUpScreens = () => import('./sign-up/screens');
const partnershipScreens = () => import('./partnership/screens');
const switchScreens = () => import('./member-switch/screens');
const surveyScreens = () => import('./survey/screens');

export const authRoutes: RouteRows<AuthRoutes> = {
  ProfileClosed: { header: 'noHeaderStyle', screen: () => screens().then((m) => m.ProfileClosedScreen) },
  PerformingUpgradePage: {
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.PerformingUpgradeScreen),
  },
  NoInternetConnectionPage: {
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.NoInternetConnectionScreen),
  },
  CalendlyScreen: { screen: () => partnershipScreens().then((m) => m.CalendlyScreen) },
  SwitchUserPage: { screen: () => switchScreens().then((m) => m.SwitchUserPage) },
  SwitchBackToAdminPage: {
    stack: 'either',
    header: 'noHeaderStyle',
    screen: () => switchScreens().then((m) => m.SwitchBackToAdminPage),
  },
  NpsPage: { header: 'noHeaderStyle', screen: () => surveyScreens().then((m) => m.NpsPage) },
  ThankyouFeedbackPage: {
    header: 'noHeaderStyle',
    screen: () => surveyScreens().then((m) => m.ThankyouFeedbackPage),
  },
  HomeScreen: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    isStackRoot: true,
    screen: () => screens().then((m) => m.HomeScreen),
  },
  Incomplete: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.IncompleteScreen),
  },
  WrongAppScreen: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.WrongAppScreen),
  },
  SwitchUserAdmin: { stack: 'Auth', screen: () => switchScreens().then((m) => m.SwitchUserPage) },
  SignUp: {
    stack: 'Auth',
    header: 'navigationOptionWithBackNoElevation',
    screen: () => signUpScreens().then((m) => m.SignUp),
  },
  VerifyEmailOtp: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    noSwipeBack: true,
    screen: () => signUpScreens().then((m) => m.VerifyEmailOtp),
  },
  VerifyPhone: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    noSwipeBack: true,
    screen: () => signUpScreens().then((m) => m.VerifyPhone),
  },
  FreeTrialInfo: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.FreeTrialInfo),
  },
  Login: { stack: 'Auth', header: 'noHeaderStyle', screen: () => screens().then((m) => m.LoginScreen) },
  MainEnrollmentPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    noSwipeBack: true,
    screen: () => signUpScreens().then((m) => m.MainEnrollmentPage),
  },
  // The application and its two uploads also open over an enquiry, to which Back must return.
  HowBrivoloPartnership: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.HowBrivoloPartnership),
  },
  IdentityUploadPage: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.IdentityUploadPage),
  },
  AllSignUpInfo: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.AllSignUpInfo),
  },
  BecomePartner: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.BecomePartner),
  },
  WelcomePartnershipPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.WelcomePartnershipPage),
  },
  InitialAvailability: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.InitialAvailability),
  },
  UploadPhotoEnrollPage: {
    stack: 'either',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.UploadPhotoEnrollPage),
  },
  SummaryPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.SummaryPage),
  },
  CreateContactPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.CreateContactPage),
  },
  AddMoreCategoryPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.AddMoreCategoryPage),
  },
  AddCategoryInformation: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.AddCategoryInformation),
  },
  CalendlyScreenForAuth: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => partnershipScreens().then((m) => m.CalendlyScreen),
  },
  Inactive: { stack: 'Auth', header: 'default', screen: () => screens().then((m) => m.InactiveScreen) },
  Reject: { stack: 'Auth', header: 'default', screen: () => screens().then((m) => m.RejectScreen) },
};
