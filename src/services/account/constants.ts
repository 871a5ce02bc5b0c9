/** Seconds in which a phone number or an e-mail address must be verified. */
export const OTP_TIMER = { timerDuration: 300 };

export const TUTOR_TYPE = {
  FREE_TUTOR: 'FREE_TUTOR',
  NEW_TUTOR: 'ASPIRING_TUTOR',
  TUTOR_PARTNER: 'STANDARD',
  SUPER_TUTOR: 'SUPER_TUTOR',
} as const;

/** On whatever opens the partnership plans. */
export const APPLY_FOR_PARTNERSHIP = 'Apply for Tutor Partnership';

export const MEMBERSHIP_TYPE = { BASIC: 'Basic', PREMIUM: 'PREMIUM' } as const;

/** The message types of call pushes. */
export const CALL_STATUS = {
  INCOMING_CALL: 'INCOMING_CALL',
  CALL_REJECTED: 'CALL_REJECTED',
  CALL_DECLINED: 'CALL_DECLINED',
  CALL_RECEIVED: 'CALL_RECEIVED',
} as const;

/** Web paths in product tips that have a screen of their own. */
export const URL_MAPPINGS_FOR_PRODUCT_TIP = {
  '/provider/upgradeToPremiumPlan': 'UpgradePlanPage',
  '/register/referAndEarn': 'ReferStudentsandEarn',
} as const;

/** The choices for years of experience. */
export const Experience = Array.from({ length: 20 }, (_, index) => ({
  label: String(index + 1),
  value: index + 1,
}));
