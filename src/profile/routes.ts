import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type ProfileRoutes = {
  Awards: OpenParams;
  VelscoreIncreaseActions: OpenParams;
  BoostRankingPage: OpenParams;
  ProfileInformationPage: OpenParams;
  UploadPhotoPage: OpenParams;
  NotificationPreferencePage: OpenParams;
  TopPerformingTutorPartners: OpenParams;
  RankingsPage: OpenParams;
  GalleryOverview: OpenParams;
  IntroVideoInitial: OpenParams;
  ScriptForIntroVideo: OpenParams;
  CategorySelection: OpenParams;
  IntroVideoList: OpenParams;
  EditIntroVideo: OpenParams;
  ChangePassword: OpenParams;
  TutorPartnerSuccessPage: OpenParams;
  SchoolsthatyourStudentsarefrom: OpenParams;
  TutorPartnershipEligibility: OpenParams;
  IdentityDocument: OpenParams;
  ProfileTagline: OpenParams;
  EmailVerification: OpenParams;
  AdditionalClassesyouTeach: OpenParams;
  AddAnotherClass: OpenParams;
  AddCategoryDetail: OpenParams;
  LearnhowtogetPayingStudent: OpenParams;
  ReferStudentsandEarn: OpenParams;
  StudentsReferred: OpenParams;
  ReferralHistory: OpenParams;
  CompleteSteps: OpenParams;
};

export const profileRoutes: RouteRows<ProfileRoutes> = {
  Awards: { stack: 'App', header: 'navigationOptionWithBack' },
  VelscoreIncreaseActions: { stack: 'App', header: 'navigationOptionWithBack' },
  BoostRankingPage: { stack: 'App', header: 'navigationOptionWithBack' },
  ProfileInformationPage: { stack: 'App', header: 'navigationOptionWithBack' },
  UploadPhotoPage: { stack: 'App', header: 'navigationOptionWithBack' },
  NotificationPreferencePage: { stack: 'App', header: 'navigationOptionWithBack' },
  TopPerformingTutorPartners: { stack: 'App', header: 'navigationOptionWithBack' },
  RankingsPage: { stack: 'App', header: 'navigationOptionWithBack' },
  GalleryOverview: { stack: 'App', header: 'navigationOptionWithBack' },
  IntroVideoInitial: { stack: 'App', header: 'navigationOptionWithBack' },
  ScriptForIntroVideo: { stack: 'App', header: 'noHeaderStyle' },
  CategorySelection: { stack: 'App', header: 'noHeaderStyle' },
  IntroVideoList: { stack: 'App', header: 'navigationOptionWithBack' },
  EditIntroVideo: { stack: 'App', header: 'noHeaderStyle' },
  ChangePassword: { stack: 'App', header: 'noHeaderStyle' },
  TutorPartnerSuccessPage: { stack: 'App', header: 'navigationOptionWithBack' },
  SchoolsthatyourStudentsarefrom: { stack: 'App', header: 'navigationOptionWithBack' },
  TutorPartnershipEligibility: { stack: 'App', header: 'navigationOptionWithBack' },
  IdentityDocument: { stack: 'App', header: 'navigationOptionWithBack' },
  ProfileTagline: { stack: 'App', header: 'navigationOptionWithBack' },
  EmailVerification: { stack: 'App', header: 'navigationOptionWithBack' },
  AdditionalClassesyouTeach: { stack: 'App', header: 'navigationOptionWithBack' },
  AddAnotherClass: { stack: 'App', header: 'navigationOptionWithBack' },
  AddCategoryDetail: { stack: 'App', header: 'navigationOptionWithBack' },
  LearnhowtogetPayingStudent: { stack: 'App', header: 'navigationOptionWithBack' },
  ReferStudentsandEarn: { stack: 'App', header: 'navigationOptionWithBack' },
  StudentsReferred: { stack: 'App', header: 'navigationOptionWithBack' },
  ReferralHistory: { stack: 'App', header: 'navigationOptionWithBack' },
  CompleteSteps: { stack: 'App', header: 'navigationOptionWithBack' },
};
