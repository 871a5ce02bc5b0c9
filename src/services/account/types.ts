export type ProviderType = 'INDIVIDUAL' | 'COMPANY';

/** The member as the server sends it, stored whole, with three flags of the app's own at the end. */
export type UserDetail = {
  userid: number;
  contactId?: number | string;
  firstName?: string;
  email?: string;
  mobileNumber?: string;
  countryId?: number;
  /** An address that contains "assets/new-ui" is the placeholder picture. */
  memberPhotoURL?: string;
  profileStatus?: string;
  completeProfileUrl?: string;
  showTempPwd?: boolean;
  memberType?: string;
  memberEnabled?: boolean;
  providerId?: number | string;
  publicUrl?: string;
  missedCallNo?: string;
  isTransactionTutor?: boolean;
  tutorType?: string;
  showCoins?: boolean;

  isRetailPlan?: boolean;
  toShowNewDashboard2?: boolean;
  needRenewForCertification?: boolean;
};

/** The reply to a sign-in, a sign-up and an administrator's member switch. */
export type LoginReply = {
  success?: boolean;
  message?: string;
  newUser?: boolean;
  accessToken?: string;
  user?: UserDetail;
  nextStep?: string;
  providerType?: ProviderType;
  role?: string;
  showGetStarted?: boolean;
  showNPSForm?: boolean;
  npsFormId?: number | string;
  toShowNewDashboard2?: boolean;
};

/** A login reply that does carry a session. */
export type AcceptedLogin = LoginReply & { accessToken: string; user: UserDetail };

export type UserDetailsReply = {
  success?: boolean;
  user?: UserDetail;
  nextStep?: string;
  showNPSForm?: boolean;
  npsFormId?: number | string;
  isTransactionTutor?: boolean;
  showGetStarted?: boolean;
  tutorType?: string;
  needRenewForCertification?: boolean;
  paymentPlanType?: string;
  toShowNewDashboard2?: boolean;
  buttonText?: string;
  buttonLink?: string;
  coins?: number;
  newTutorPartnerCourseId?: number | string;
  toShowAppReviewPopUp?: boolean;
  appReviewed?: boolean;
  isNoThanks?: boolean;
  remindMeLaterDate?: string;
  enableGoogleChat?: boolean;
  activateChat?: boolean;
};

export type MembershipPage = {
  isUserPartOfRolloutTest?: boolean;
  streakDays?: number;
  currentPackDetails?: { isV2SubscriptionPlanTutor?: boolean };
  /** In any letter case. */
  presentTier?: string;
  MembershipEndOn?: string;
  monthlyAutoPayAbTest?: boolean;
  isCertified?: boolean;
  memberVelscore?: number | string;
  isMemberVelscoreUp?: boolean;
  branchTopicId?: number | string;
};

export type TaughtHoursReply = {
  completedPaidTaughtHours?: number;
  totalHoursTaught?: number;
  totalStudentsTaught?: number;
  totalClassesTaken?: number;
};
