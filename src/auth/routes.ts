import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type AuthRoutes = {
  ProfileClosed: OpenParams;
  PerformingUpgradePage: OpenParams;
  NoInternetConnectionPage: OpenParams;
  CalendlyScreen: OpenParams;
  SwitchUserPage: OpenParams;
  SwitchBackToAdminPage: OpenParams;
  NpsPage: OpenParams;
  ThankyouFeedbackPage: OpenParams;
  HomeScreen: OpenParams;
  Incomplete: OpenParams;
  WrongAppScreen: OpenParams;
  SwitchUserAdmin: OpenParams;
  SignUp: OpenParams;
  VerifyEmailOtp: OpenParams;
  VerifyPhone: OpenParams;
  FreeTrialInfo: OpenParams;
  Login: OpenParams;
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
  Inactive: OpenParams;
  Reject: OpenParams;
};

export const authRoutes: RouteRows<AuthRoutes> = {
  ProfileClosed: { stack: 'App', header: 'noHeaderStyle' },
  PerformingUpgradePage: { stack: 'App', header: 'noHeaderStyle' },
  NoInternetConnectionPage: { stack: 'App', header: 'noHeaderStyle' },
  CalendlyScreen: { stack: 'App', header: 'navigationOptionWithBack' },
  SwitchUserPage: { stack: 'App', header: 'navigationOptionWithBack' },
  SwitchBackToAdminPage: { stack: 'App', header: 'noHeaderStyle' },
  NpsPage: { stack: 'App', header: 'noHeaderStyle' },
  ThankyouFeedbackPage: { stack: 'App', header: 'noHeaderStyle' },
  HomeScreen: { stack: 'Auth', header: 'noHeaderStyle', isStackRoot: true },
  Incomplete: { stack: 'Auth', header: 'noHeaderStyle' },
  WrongAppScreen: { stack: 'Auth', header: 'noHeaderStyle' },
  SwitchUserAdmin: { stack: 'Auth', header: 'navigationOptionWithBack' },
  SignUp: { stack: 'Auth', header: 'navigationOptionWithBackNoElevation' },
  VerifyEmailOtp: { stack: 'Auth', header: 'noHeaderStyle' },
  VerifyPhone: { stack: 'Auth', header: 'noHeaderStyle' },
  FreeTrialInfo: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  Login: { stack: 'Auth', header: 'noHeaderStyle' },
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
  Inactive: { stack: 'Auth', header: 'default' },
  Reject: { stack: 'Auth', header: 'default' },
};
