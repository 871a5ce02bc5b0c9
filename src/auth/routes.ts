import type { NoParams, OpenParams, RouteRows } from '@/services/navigation/routes';

export type AuthRoutes = {
  ProfileClosed: NoParams;
  PerformingUpgradePage: NoParams;
  NoInternetConnectionPage: NoParams;
  CalendlyScreen: OpenParams;
  SwitchUserPage: OpenParams;
  SwitchBackToAdminPage: OpenParams;
  NpsPage: OpenParams;
  ThankyouFeedbackPage: OpenParams;
  HomeScreen: NoParams;
  Incomplete: NoParams;
  WrongAppScreen: NoParams;
  SwitchUserAdmin: { isFromStudentAdmin?: boolean };
  SignUp: OpenParams;
  VerifyEmailOtp: OpenParams;
  VerifyPhone: OpenParams;
  FreeTrialInfo: OpenParams;
  Login: NoParams;
  MainEnrollmentPage: OpenParams;
  HowBrivoloPartnership: OpenParams;
  IdentityUploadPage: OpenParams;
  AllSignUpInfo: OpenParams;
  BecomePartner: OpenParams;
  WelcomePartnershipPage: OpenParams;
  InitialAvailability: OpenParams;
  UploadPhotoEnrollPage: OpenParams;
  SummaryPage: OpenParams;
  CreateContactPage: OpenParams;
  AddMoreCategoryPage: OpenParams;
  AddCategoryInformation: OpenParams;
  CalendlyScreenForAuth: OpenParams;
  Inactive: NoParams;
  Reject: NoParams;
};

const screens = () => import('./screens');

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
  SignUp: { stack: 'Auth', header: 'navigationOptionWithBackNoElevation' },
  VerifyEmailOtp: { stack: 'Auth', header: 'noHeaderStyle' },
  VerifyPhone: { stack: 'Auth', header: 'noHeaderStyle' },
  FreeTrialInfo: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  Login: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.LoginScreen),
  },
  MainEnrollmentPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  HowBrivoloPartnership: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  IdentityUploadPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  AllSignUpInfo: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  BecomePartner: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  WelcomePartnershipPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  InitialAvailability: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  UploadPhotoEnrollPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  SummaryPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  CreateContactPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  AddMoreCategoryPage: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  AddCategoryInformation: { stack: 'Auth', header: 'navigationOptionWithLogo' },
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
