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

const screens = () => import('./screens');
const introVideoScreens = () => import('./intro-video/screens');
const rankingScreens = () => import('./ranking/screens');
const referralScreens = () => import('./referrals/screens');
const successScreens = () => import('./success/screens');

export const profileRoutes: RouteRows<ProfileRoutes> = {
  Awards: { stack: 'App', header: 'navigationOptionWithBack', screen: () => screens().then((m) => m.Awards) },
  VelscoreIncreaseActions: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => rankingScreens().then((m) => m.VelscoreIncreaseActions),
  },
  BoostRankingPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => rankingScreens().then((m) => m.BoostRankingPage),
  },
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
  TopPerformingTutorPartners: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => successScreens().then((m) => m.TopPerformingTutorPartners),
  },
  RankingsPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => rankingScreens().then((m) => m.RankingsPage),
  },
  GalleryOverview: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => introVideoScreens().then((m) => m.GalleryOverview),
  },
  IntroVideoInitial: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => introVideoScreens().then((m) => m.IntroVideoInitial),
  },
  ScriptForIntroVideo: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.ScriptForIntroVideo),
  },
  RecordIntroVideo: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.RecordIntroVideo),
  },
  CategorySelection: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.CategorySelection),
  },
  IntroVideoList: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => introVideoScreens().then((m) => m.IntroVideoList),
  },
  EditIntroVideo: {
    stack: 'App',
    header: 'noHeaderStyle',
    subject: ({ item }) => item?.introVideo.id,
    screen: () => introVideoScreens().then((m) => m.EditIntroVideo),
  },
  ChangePassword: {
    stack: 'App',
    header: 'noHeaderStyle',
    screen: () => screens().then((m) => m.ChangePassword),
  },
  TutorPartnerSuccessPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => successScreens().then((m) => m.TutorPartnerSuccessPage),
  },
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
  ReferStudentsandEarn: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => referralScreens().then((m) => m.ReferStudentsandEarn),
  },
  StudentsReferred: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => referralScreens().then((m) => m.StudentsReferred),
  },
  ReferralHistory: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => referralScreens().then((m) => m.ReferralHistory),
  },
  CompleteSteps: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: 'enquiryId',
    screen: () => screens().then((m) => m.CompleteSteps),
  },
};
