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
  Awards: { screen: () => screens().then((m) => m.Awards) },
  VelscoreIncreaseActions: { screen: () => rankingScreens().then((m) => m.VelscoreIncreaseActions) },
  BoostRankingPage: { screen: () => rankingScreens().then((m) => m.BoostRankingPage) },
  ProfileInformationPage: { screen: () => screens().then((m) => m.ProfileInformationPage) },
  UploadPhotoPage: { screen: () => screens().then((m) => m.UploadPhotoPage) },
  NotificationPreferencePage: { screen: () => screens().then((m) => m.NotificationPreferencePage) },
  TopPerformingTutorPartners: { screen: () => successScreens().then((m) => m.TopPerformingTutorPartners) },
  RankingsPage: { screen: () => rankingScreens().then((m) => m.RankingsPage) },
  GalleryOverview: { screen: () => introVideoScreens().then((m) => m.GalleryOverview) },
  IntroVideoInitial: { screen: () => introVideoScreens().then((m) => m.IntroVideoInitial) },
  ScriptForIntroVideo: {
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.ScriptForIntroVideo),
  },
  RecordIntroVideo: {
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.RecordIntroVideo),
  },
  CategorySelection: {
    header: 'noHeaderStyle',
    screen: () => introVideoScreens().then((m) => m.CategorySelection),
  },
  IntroVideoList: { screen: () => introVideoScreens().then((m) => m.IntroVideoList) },
  EditIntroVideo: {
    header: 'noHeaderStyle',
    subject: ({ item }) => item?.introVideo.id,
    screen: () => introVideoScreens().then((m) => m.EditIntroVideo),
  },
  ChangePassword: { header: 'noHeaderStyle', screen: () => screens().then((m) => m.ChangePassword) },
  TutorPartnerSuccessPage: { screen: () => successScreens().then((m) => m.TutorPartnerSuccessPage) },
  SchoolsthatyourStudentsarefrom: { screen: () => screens().then((m) => m.SchoolsPage) },
  TutorPartnershipEligibility: { screen: () => screens().then((m) => m.TutorPartnershipEligibility) },
  IdentityDocument: { screen: () => screens().then((m) => m.IdentityDocument) },
  ProfileTagline: { screen: () => screens().then((m) => m.ProfileTagline) },
  EmailVerification: { screen: () => screens().then((m) => m.EmailVerification) },
  AdditionalClassesyouTeach: { screen: () => screens().then((m) => m.AdditionalClassesyouTeach) },
  AddAnotherClass: { screen: () => screens().then((m) => m.AddAnotherClass) },
  AddCategoryDetail: { subject: 'title', screen: () => screens().then((m) => m.AddCategoryDetail) },
  LearnhowtogetPayingStudent: {
    subject: 'enquiryId',
    screen: () => screens().then((m) => m.LearnhowtogetPayingStudent),
  },
  ReferStudentsandEarn: { screen: () => referralScreens().then((m) => m.ReferStudentsandEarn) },
  StudentsReferred: { screen: () => referralScreens().then((m) => m.StudentsReferred) },
  ReferralHistory: { screen: () => referralScreens().then((m) => m.ReferralHistory) },
  CompleteSteps: { subject: 'enquiryId', screen: () => screens().then((m) => m.CompleteSteps) },
};
