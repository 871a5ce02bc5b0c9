import {
  amount,
  exactFlag,
  flag,
  list,
  number,
  oneOf,
  orNull,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '../network/fields';
import { replyWith } from '../network/readReply';
export type ProviderType = ValueOf<typeof providerType>;

const providerType = oneOf('INDIVIDUAL', 'COMPANY');

export type ServerUser = ValueOf<typeof readUser>;

/** The member as the server sends it, stored whole, with three flags of the app's own. */
export type UserDetail = ServerUser & {
  isRetailPlan?: boolean;
  toShowNewDashboard2?: boolean;
  needRenewForCertification?: boolean;
};

const readUser = record({
  userid: required(number),
  contactId: textOrNumber,
  firstName: text,
  email: text,
  mobileNumber: text,
  countryId: number,
  /** An address that contains "assets/new-ui" is the placeholder picture. */
  memberPhotoURL: (given) => (given === null ? '' : text(given)),
  profileStatus: text,
  completeProfileUrl: text,
  showTempPwd: flag,
  memberType: text,
  memberEnabled: flag,
  providerId: textOrNumber,
  publicUrl: text,
  missedCallNo: text,
  isTransactionTutor: flag,
  tutorType: text,
  showCoins: flag,
});

/** The reply to a sign-in, a sign-up and an administrator's member switch. */
export type LoginReply = ValueOf<typeof readLogin>;

export const loginFields = {
  newUser: flag,
  accessToken: text,
  user: readUser,
  nextStep: text,
  providerType: providerType,
  role: text,
  showGetStarted: flag,
  showNPSForm: flag,
  npsFormId: textOrNumber,
  toShowNewDashboard2: flag,
};

export const readLogin = replyWith(loginFields);

/** A login reply that does carry a session. */
export type AcceptedLogin = LoginReply & { accessToken: string; user: ServerUser };

export type UserDetailsReply = ValueOf<typeof readUserDetails>;

export const readUserDetails = replyWith({
  user: readUser,
  nextStep: text,
  showNPSForm: flag,
  npsFormId: textOrNumber,
  isTransactionTutor: flag,
  showGetStarted: flag,
  tutorType: text,
  /** Also the text "1" says so. */
  needRenewForCertification: (given) => Number(given) === 1,
  paymentPlanType: text,
  toShowNewDashboard2: flag,
  buttonText: text,
  buttonLink: text,
  coins: amount,
  newTutorPartnerCourseId: textOrNumber,
  toShowAppReviewPopUp: exactFlag,
  appReviewed: flag,
  isNoThanks: flag,
  remindMeLaterDate: text,
  enableGoogleChat: flag,
  activateChat: flag,
});

export type MembershipPage = ValueOf<typeof readMembership>;

export const readMembership = record({
  /** Null says that the provider has none. */
  MembershipType: orNull(text),
  referralMaxAmount: amount,
  isUserPartOfRolloutTest: flag,
  streakDays: number,
  currentPackDetails: record({
    isV2SubscriptionPlanTutor: flag,
    allPartnershipTierDetails: list(record({ currentPartnershipTier: exactFlag })),
  }),
  /** In any letter case. */
  presentTier: text,
  MembershipEndOn: text,
  monthlyAutoPayAbTest: flag,
  isCertified: flag,
  memberVelscore: textOrNumber,
  isMemberVelscoreUp: flag,
  branchTopicId: textOrNumber,
});

export type TaughtHoursReply = ValueOf<typeof readTaughtHours>;

export const readTaughtHours = record({
  completedPaidTaughtHours: number,
  totalHoursTaught: number,
  totalStudentsTaught: number,
  totalClassesTaken: number,
});
