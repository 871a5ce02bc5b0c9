import type { UserDetail } from '@/services/account/types';
import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

type TrainingBookingParams = {
  isFromOnboardingFlow?: boolean;
  /** The booking view at once, without the explainer. */
  showCalendly?: boolean;
  /** Called after a booking outside onboarding. */
  updateStateOnBack?: () => void;
};

/** `fromDashboard`: started from the signed-in app, not in onboarding. */
type PartnershipParams = { fromDashboard?: boolean };

/** Both are given when the partnership checklist opens the step again. */
type ChecklistStepParams = { fromDetailScreen?: boolean; refreshScreen?: () => void };

export type AuthRoutes = {
  ProfileClosed: NoParams;
  PerformingUpgradePage: NoParams;
  NoInternetConnectionPage: NoParams;
  CalendlyScreen: TrainingBookingParams;
  SwitchUserPage: NoParams;
  SwitchBackToAdminPage: NoParams;
  NpsPage: {
    /** The reply that led here. */
    data?: { npsFormId?: Id | null };
    fromSignup?: boolean;
  };
  ThankyouFeedbackPage: { fromSignup?: boolean };
  HomeScreen: NoParams;
  Incomplete: NoParams;
  WrongAppScreen: NoParams;
  SwitchUserAdmin: { isFromStudentAdmin?: boolean };
  SignUp: NoParams;
  VerifyEmailOtp: NoParams;
  VerifyPhone: { data?: UserDetail; fromSignup?: boolean };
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

export const authRoutes: RouteRows<AuthRoutes> = {
  ProfileClosed: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.ProfileClosedScreen),
  },
  PerformingUpgradePage: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.PerformingUpgradeScreen),
  },
  NoInternetConnectionPage: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.NoInternetConnectionScreen),
  },
  CalendlyScreen: { stack: 'App', header: 'navigationOptionWithBack' },
  SwitchUserPage: { stack: 'App', header: 'navigationOptionWithBack' },
  SwitchBackToAdminPage: { stack: 'App', header: 'noHeaderStyle' },
  NpsPage: { stack: 'App', header: 'noHeaderStyle' },
  ThankyouFeedbackPage: { stack: 'App', header: 'noHeaderStyle' },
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
  SwitchUserAdmin: { stack: 'Auth', header: 'navigationOptionWithBack' },
  SignUp: {
    stack: 'Auth',
    header: 'navigationOptionWithBackNoElevation',
    screen: () => signUpScreens().then((m) => m.SignUp),
  },
  VerifyEmailOtp: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => signUpScreens().then((m) => m.VerifyEmailOtp),
  },
  VerifyPhone: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => signUpScreens().then((m) => m.VerifyPhone),
  },
  FreeTrialInfo: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  Login: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.LoginScreen),
  },
  MainEnrollmentPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.MainEnrollmentPage),
  },
  HowBrivoloPartnership: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  IdentityUploadPage: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    screen: () => signUpScreens().then((m) => m.IdentityUploadPage),
  },
  AllSignUpInfo: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  BecomePartner: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  WelcomePartnershipPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  InitialAvailability: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  UploadPhotoEnrollPage: {
    stack: 'Auth',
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
  CalendlyScreenForAuth: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  Inactive: {
    stack: 'Auth',
    header: 'default',
    screen: () => screens().then((m) => m.InactiveScreen),
  },
  Reject: {
    stack: 'Auth',
    header: 'default',
    screen: () => screens().then((m) => m.RejectScreen),
  },
};
