import type { RouteName } from './routes';

/** Not a route: the step is done on the marketplace's web site. */
export const WEB_STEP = 'INBUILT_MOBILE_WEB_BROWSER';

export type Destination = RouteName | typeof WEB_STEP;

/** The server's next-step codes and profile statuses, and our own AUTH and NPS, to their screens. */
export const DESTINATION = {
  VERIFY_PHONE: 'VerifyPhone',
  VERIFY_EMAIL: 'VerifyEmailOtp',
  MAIN_ENROLLMENT_PAGE: 'MainEnrollmentPage',
  UPLOAD_PHOTO_ENROLL: 'UploadPhotoEnrollPage',
  IDENTITY_VERIFICATION: 'IdentityUploadPage',
  JOIN_BRIVOLO_PARTNERSHIP: 'HowBrivoloPartnership',
  SUMMARY_ENROLL: 'SummaryPage',
  V2_APPLICATION: 'AllSignUpInfo',
  PENDING_V2MIGRATION: 'BecomePartner',
  PENDING_PARTNERSHIP: 'WelcomePartnershipPage',
  PENDING_DEMO_AVAILABILITY: 'InitialAvailability',
  ADD_CATEGORIES_ENROLL: 'AddMoreCategoryPage',
  RELATED_CATEGORIES_ENROLL: 'AddCategoryInformation',
  DASHBOARD: 'DashboardNavigationDrawer',
  PENDING_APPROVAL: 'DashboardNavigationDrawer',
  REJECTED: 'Reject',
  INACTIVE: 'Inactive',
  INCOMPLETE: 'Incomplete',
  ACTIVE: 'DashboardNavigationDrawer',
  PROFILE_CLOSED: 'ProfileClosed',
  AUTH: 'HomeScreen',
  PAYMENT_ENROLL: 'UpgradePlanPageForAuth',
  CREATE_CONTACT: 'CreateContactPage',
  GST_INFO: WEB_STEP,
  LEGAL_NAME: WEB_STEP,
  LEADS_INFO: WEB_STEP,
  CONFIRM_EMAIL_PHONE: WEB_STEP,
  NPS: 'NpsPage',
  THANKYOU_FEEDBACK: 'ThankyouFeedbackPage',
  CALENDLY_SCREEN: 'CalendlyScreenForAuth',
  BUY_COINS: 'BuyCoinsPageForAuth',
  CHANGE_PASSWORD: 'ChangePassword',
  FREE_TRIAL_INFO: 'FreeTrialInfo',
} as const satisfies Record<string, Destination>;

export function destinationOf(code: string | undefined): Destination | undefined {
  return code && Object.hasOwn(DESTINATION, code) ? DESTINATION[code as keyof typeof DESTINATION] : undefined;
}
