import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';
import type { IntroVideoItem, OpenCategory } from './intro-video/api';
import type { IntroScript } from './intro-video/script/introScript';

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
  /** Part of the documented interface. Nothing here uses it yet. */
  IntroVideoInitial: NoParams;
  ScriptForIntroVideo: {
    selectedCategories?: number[];
    /** Their names, as one text. */
    categories?: string;
    isEditVideo?: boolean;
    oldVideoId?: number;
  };
  RecordIntroVideo: {
    /** Whether the provider wrote the script. */
    showScriptsInput: boolean;
    scriptText: string;
    scriptObject: IntroScript;
    selectedCategories: number[];
    isEditVideo: boolean;
    oldVideoId?: number;
  };
  CategorySelection: NoParams;
  IntroVideoList: NoParams;
  EditIntroVideo: {
    /** True changes the categories, false the video. */
    editCategory: boolean;
    item: IntroVideoItem;
    /** Those that no video covers yet. */
    remainingCategories: OpenCategory[];
  };
  ChangePassword: NoParams;
  TutorPartnerSuccessPage: NoParams;
  SchoolsthatyourStudentsarefrom: NoParams;
  TutorPartnershipEligibility: NoParams;
  IdentityDocument: { profilePhotoUploaded?: boolean };
  ProfileTagline: { profileTagline?: string | null };
  EmailVerification: { isVerified?: boolean };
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
  Awards: { screen: () => import('./awards/Awards').then((m) => m.Awards) },
  VelscoreIncreaseActions: {
    screen: () => import('./ranking/VelscoreIncreaseActions').then((m) => m.VelscoreIncreaseActions),
  },
  BoostRankingPage: {
    screen: () => import('./ranking/boost/BoostRankingPage').then((m) => m.BoostRankingPage),
  },
  ProfileInformationPage: {
    screen: () => import('./hub/ProfileInformationPage').then((m) => m.ProfileInformationPage),
  },
  UploadPhotoPage: { screen: () => import('./photo/UploadPhotoPage').then((m) => m.UploadPhotoPage) },
  NotificationPreferencePage: {
    screen: () => import('./settings/NotificationPreferencePage').then((m) => m.NotificationPreferencePage),
  },
  TopPerformingTutorPartners: {
    screen: () => import('./success/TopPerformingTutorPartners').then((m) => m.TopPerformingTutorPartners),
  },
  RankingsPage: { screen: () => import('./ranking/rankings/RankingsPage').then((m) => m.RankingsPage) },
  GalleryOverview: { screen: () => import('./intro-video/GalleryOverview').then((m) => m.GalleryOverview) },
  IntroVideoInitial: { screen: () => import('./intro-video/Invitation').then((m) => m.IntroVideoInitial) },
  ScriptForIntroVideo: {
    header: 'noHeaderStyle',
    screen: () => import('./intro-video/script/ScriptForIntroVideo').then((m) => m.ScriptForIntroVideo),
  },
  RecordIntroVideo: {
    header: 'noHeaderStyle',
    screen: () => import('./intro-video/script/RecordIntroVideo').then((m) => m.RecordIntroVideo),
  },
  CategorySelection: {
    header: 'noHeaderStyle',
    screen: () => import('./intro-video/CategorySelection').then((m) => m.CategorySelection),
  },
  IntroVideoList: { screen: () => import('./intro-video/IntroVideoList').then((m) => m.IntroVideoList) },
  EditIntroVideo: {
    header: 'noHeaderStyle',
    subject: ({ item }) => item?.introVideo.id,
    screen: () => import('./intro-video/EditIntroVideo').then((m) => m.EditIntroVideo),
  },
  ChangePassword: {
    header: 'noHeaderStyle',
    screen: () => import('./settings/ChangePassword').then((m) => m.ChangePassword),
  },
  TutorPartnerSuccessPage: {
    screen: () => import('./success/TutorPartnerSuccessPage').then((m) => m.TutorPartnerSuccessPage),
  },
  SchoolsthatyourStudentsarefrom: {
    screen: () => import('./schools/SchoolsPage').then((m) => m.SchoolsPage),
  },
  TutorPartnershipEligibility: {
    screen: () =>
      import('./partnership/TutorPartnershipEligibility').then((m) => m.TutorPartnershipEligibility),
  },
  IdentityDocument: {
    screen: () => import('./partnership/IdentityDocument').then((m) => m.IdentityDocument),
  },
  ProfileTagline: { screen: () => import('./partnership/ProfileTagline').then((m) => m.ProfileTagline) },
  EmailVerification: {
    screen: () => import('./partnership/EmailVerification').then((m) => m.EmailVerification),
  },
  AdditionalClassesyouTeach: {
    screen: () =>
      import('./additional-classes/AdditionalClassesyouTeach').then((m) => m.AdditionalClassesyouTeach),
  },
  AddAnotherClass: {
    screen: () => import('./additional-classes/AddAnotherClass').then((m) => m.AddAnotherClass),
  },
  AddCategoryDetail: {
    subject: 'title',
    screen: () => import('./additional-classes/AddCategoryDetail').then((m) => m.AddCategoryDetail),
  },
  LearnhowtogetPayingStudent: {
    subject: 'enquiryId',
    screen: () => import('./gate/LearnhowtogetPayingStudent').then((m) => m.LearnhowtogetPayingStudent),
  },
  ReferStudentsandEarn: {
    screen: () => import('./referrals/ReferStudentsandEarn').then((m) => m.ReferStudentsandEarn),
  },
  StudentsReferred: { screen: () => import('./referrals/StudentsReferred').then((m) => m.StudentsReferred) },
  ReferralHistory: { screen: () => import('./referrals/ReferralHistory').then((m) => m.ReferralHistory) },
  CompleteSteps: {
    subject: 'enquiryId',
    screen: () => import('./gate/CompleteSteps').then((m) => m.CompleteSteps),
  },
};
