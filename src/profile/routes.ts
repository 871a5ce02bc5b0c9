import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

export type ProfileRoutes = {
  Awards: NoParams;
  VelscoreIncreaseActions: NoParams;
  BoostRankingPage: NoParams;
  ProfileInformationPage: NoParams;
  UploadPhotoPage: NoParams;
  NotificationPreferencePage: NoParams;
  TopPerformingTutorPartners: NoParams;
  RankingsPage: NoParams;
  GalleryOverview: NoParams;
  IntroVideoInitial: NoParams;
  ScriptForIntroVideo: {
    selectedCategories?: number[];
    /** Their names, as one text. */
    categories?: string;
    isEditVideo?: boolean;
    oldVideoId?: number;
  };
  CategorySelection: NoParams;
  IntroVideoList: NoParams;
  EditIntroVideo: {
    /** True changes the categories, false the video. */
    editCategory: boolean;
    item: { introVideo: { id: number; url?: string | null }; topicList: { id: number; name: string }[] };
    /** Those that no video covers yet. */
    remainingCategories: { id: number; topicName: string }[];
  };
  ChangePassword: NoParams;
  TutorPartnerSuccessPage: NoParams;
  SchoolsthatyourStudentsarefrom: NoParams;
  TutorPartnershipEligibility: NoParams;
  IdentityDocument: { profilePhotoUploaded?: boolean };
  ProfileTagline: { profileTagline?: string | null };
  EmailVerification: NoParams;
  AdditionalClassesyouTeach: NoParams;
  AddAnotherClass: NoParams;
  AddCategoryDetail: {
    /** The name of the category. */
    title?: string;
  };
  LearnhowtogetPayingStudent: { enquiryId: Id };
  ReferStudentsandEarn: NoParams;
  StudentsReferred: NoParams;
  ReferralHistory: NoParams;
  CompleteSteps: { enquiryId: Id; updateStateOnBack?: () => void };
};

const screens = () => import('./screens');

export const profileRoutes: RouteRows<ProfileRoutes> = {
  Awards: { stack: 'App', header: 'navigationOptionWithBack', screen: () => screens().then((m) => m.Awards) },
  VelscoreIncreaseActions: { stack: 'App', header: 'navigationOptionWithBack' },
  BoostRankingPage: { stack: 'App', header: 'navigationOptionWithBack' },
  ProfileInformationPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.ProfileInformationPage),
  },
  UploadPhotoPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.UploadPhotoPage),
  },
  NotificationPreferencePage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.NotificationPreferencePage),
  },
  TopPerformingTutorPartners: { stack: 'App', header: 'navigationOptionWithBack' },
  RankingsPage: { stack: 'App', header: 'navigationOptionWithBack' },
  GalleryOverview: { stack: 'App', header: 'navigationOptionWithBack' },
  IntroVideoInitial: { stack: 'App', header: 'navigationOptionWithBack' },
  ScriptForIntroVideo: { stack: 'App', header: 'noHeaderStyle' },
  CategorySelection: { stack: 'App', header: 'noHeaderStyle' },
  IntroVideoList: { stack: 'App', header: 'navigationOptionWithBack' },
  EditIntroVideo: { stack: 'App', header: 'noHeaderStyle', subject: ({ item }) => item?.introVideo.id },
  ChangePassword: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.ChangePassword),
  },
  TutorPartnerSuccessPage: { stack: 'App', header: 'navigationOptionWithBack' },
  SchoolsthatyourStudentsarefrom: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.SchoolsPage),
  },
  TutorPartnershipEligibility: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.TutorPartnershipEligibility),
  },
  IdentityDocument: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.IdentityDocument),
  },
  ProfileTagline: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.ProfileTagline),
  },
  EmailVerification: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.EmailVerification),
  },
  AdditionalClassesyouTeach: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.AdditionalClassesyouTeach),
  },
  AddAnotherClass: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.AddAnotherClass),
  },
  AddCategoryDetail: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: 'title',
    screen: () => screens().then((m) => m.AddCategoryDetail),
  },
  LearnhowtogetPayingStudent: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: 'enquiryId',
    screen: () => screens().then((m) => m.LearnhowtogetPayingStudent),
  },
  ReferStudentsandEarn: { stack: 'App', header: 'navigationOptionWithBack' },
  StudentsReferred: { stack: 'App', header: 'navigationOptionWithBack' },
  ReferralHistory: { stack: 'App', header: 'navigationOptionWithBack' },
  CompleteSteps: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: 'enquiryId',
    screen: () => screens().then((m) => m.CompleteSteps),
  },
};
