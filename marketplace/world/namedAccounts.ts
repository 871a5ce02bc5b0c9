import type { AccountSeed } from './accounts';

type NamedSeed = Omit<AccountSeed, 'name' | 'email' | 'mobileNumber'>;

const COMPLETE_PROFILE = '/newProvider/completeProfile';
const partnership = { isTransactionTutor: true, tutorType: 'STANDARD' };
const withoutPlan = { MembershipType: null, coins: 0 };

/** Member ids and phone numbers follow this order, so new accounts go at the end. */
export const namedAccounts = {
  tutor: { about: 'Individual tutor, classic dashboard', firstName: 'Ananya', lastName: 'Iyer' },
  partner: {
    about: 'Transaction tutor in training mode, classic dashboard',
    firstName: 'Rohan',
    lastName: 'Deshpande',
    ...partnership,
    isUnderTrainingMode: true,
    coins: 860,
  },
  newhome: {
    about: 'Transaction tutor, newer home',
    firstName: 'Meera',
    lastName: 'Krishnan',
    ...partnership,
    toShowNewDashboard2: true,
    isUserPartOfRolloutTest: true,
    streakDays: 12,
    coins: 640,
  },
  institute: {
    about: 'Institute (a company)',
    firstName: 'Vidya Sagar Academy',
    lastName: '',
    providerType: 'COMPANY',
    tutorType: 'STANDARD',
    MembershipType: 'Premium Membership',
    coins: 1500,
  },
  autoapply: {
    about: 'Tutor with auto-apply switched on',
    firstName: 'Farhan',
    lastName: 'Qureshi',
    autoAppliedOn: true,
  },
  free: {
    about: 'Free tutor, without plan or coins',
    firstName: 'Kavya',
    lastName: 'Reddy',
    isUserPartofNewMonthlyPlans: true,
    tutorType: 'FREE_TUTOR',
    ...withoutPlan,
  },
  fewcoins: { about: 'Tutor with too few coins to respond', firstName: 'Arjun', lastName: 'Nair', coins: 5 },
  deactivated: {
    about: 'Tutor whose account is deactivated for a while',
    firstName: 'Sunita',
    lastName: 'Joshi',
    isAccountDeactivated: true,
  },
  international: {
    about: 'Tutor outside India',
    firstName: 'Nikhil',
    lastName: 'Menon',
    isInternationalTutor: true,
    countryId: 224,
  },
  incomplete: {
    about: 'Profile still incomplete',
    firstName: 'Pooja',
    lastName: 'Bansal',
    profileStatus: 'INCOMPLETE',
    completeProfileUrl: COMPLETE_PROFILE,
  },
  inactive: {
    about: 'Profile inactive',
    firstName: 'Vikram',
    lastName: 'Rathore',
    profileStatus: 'INACTIVE',
    completeProfileUrl: COMPLETE_PROFILE,
  },
  rejected: {
    about: 'Profile rejected',
    firstName: 'Deepak',
    lastName: 'Yadav',
    profileStatus: 'REJECTED',
    completeProfileUrl: COMPLETE_PROFILE,
  },
  closed: {
    about: 'Profile closed',
    firstName: 'Lakshmi',
    lastName: 'Pillai',
    memberEnabled: false,
    profileStatus: 'PROFILE_CLOSED',
    completeProfileUrl: COMPLETE_PROFILE,
  },
  learner: {
    about: 'A student, whom this app turns away',
    firstName: 'Ishaan',
    lastName: 'Gupta',
    memberType: 'LEARNER',
    role: 'LEARNER',
    ...withoutPlan,
  },
  newcomer: {
    about: 'Halfway through onboarding',
    firstName: 'Tanvi',
    lastName: 'Kulkarni',
    profileStatus: 'ENROLLMENT',
    nextStep: 'MAIN_ENROLLMENT_PAGE',
    ...withoutPlan,
  },
  webstep: {
    about: 'Must give tax details on the web site first (opens in a second window)',
    firstName: 'Harpreet',
    lastName: 'Gill',
    nextStep: 'GST_INFO',
  },
  admin: {
    about: 'Administrator, who may act as any member',
    firstName: 'Shreya',
    lastName: 'Mukherjee',
    role: 'ADMIN',
  },
  popups: {
    about: 'Tutor with all of the day’s pop-ups due',
    firstName: 'Divya',
    lastName: 'Shetty',
    toShowAppReviewPopUp: true,
  },
  nophone: {
    about: 'Must give a mobile number first',
    firstName: 'Gautam',
    lastName: 'Bose',
    isPhoneVerified: false,
    nextStep: 'CREATE_CONTACT',
  },
  applicant: {
    about: 'At the end of onboarding, where a partnership plan is offered',
    firstName: 'Neel',
    lastName: 'Chatterjee',
    profileStatus: 'ENROLLMENT',
    nextStep: 'BUY_COINS',
    ...withoutPlan,
  },
  subscriber: {
    about: 'At the end of onboarding, where a membership plan is chosen',
    firstName: 'Ritika',
    lastName: 'Saxena',
    profileStatus: 'ENROLLMENT',
    nextStep: 'PAYMENT_ENROLL',
    isUserPartofNewMonthlyPlans: true,
    ...withoutPlan,
  },
  gold: {
    about: 'Tutor with the Gold membership',
    firstName: 'Manoj',
    lastName: 'Thakur',
    tutorType: 'STANDARD',
    MembershipType: 'Premium Membership',
  },
  autopay: {
    about: 'Transaction tutor whose plan renews by auto-pay',
    firstName: 'Sneha',
    lastName: 'Patil',
    ...partnership,
  },
  gated: {
    about: 'New tutor without a photo, who must finish five steps before contacting an enquiry',
    firstName: 'Ishita',
    lastName: 'Sen',
    isTransactionTutor: true,
    isEmailVerified: false,
  },
  temporary: {
    about: 'Signs in with a temporary password, and must choose a new one',
    firstName: 'Suresh',
    lastName: 'Verma',
    showTempPwd: true,
  },
} satisfies Record<string, NamedSeed>;

export type AccountName = keyof typeof namedAccounts;
