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
  EditIntroVideo: { stack: 'App', header: 'noHeaderStyle', subject: ({ item }) => item?.introVideo.id },
  ChangePassword: { stack: 'App', header: 'noHeaderStyle' },
  TutorPartnerSuccessPage: { stack: 'App', header: 'navigationOptionWithBack' },
  SchoolsthatyourStudentsarefrom: { stack: 'App', header: 'navigationOptionWithBack' },
  TutorPartnershipEligibility: { stack: 'App', header: 'navigationOptionWithBack' },
  IdentityDocument: { stack: 'App', header: 'navigationOptionWithBack' },
  ProfileTagline: { stack: 'App', header: 'navigationOptionWithBack' },
  EmailVerification: { stack: 'App', header: 'navigationOptionWithBack' },
  AdditionalClassesyouTeach: { stack: 'App', header: 'navigationOptionWithBack' },
  AddAnotherClass: { stack: 'App', header: 'navigationOptionWithBack' },
  AddCategoryDetail: { stack: 'App', header: 'navigationOptionWithBack', subject: 'title' },
  LearnhowtogetPayingStudent: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
  ReferStudentsandEarn: { stack: 'App', header: 'navigationOptionWithBack' },
  StudentsReferred: { stack: 'App', header: 'navigationOptionWithBack' },
  ReferralHistory: { stack: 'App', header: 'navigationOptionWithBack' },
  CompleteSteps: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
};
