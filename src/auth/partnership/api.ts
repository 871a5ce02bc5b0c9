import { amount, flag, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { readStepReply } from '../onboarding/api';

export type AllSignUpInfoReply = ValueOf<typeof readSignUpInfo>;

const readSignUpInfo = record({
  profileInformation: record({ name: text, gender: text }),
  profilePhotoDetails: record({ status: text, imageUrl: text }),
  backgroundCheck: text,
  classesConducted: text,
  pricingDetails: record({ pricingDetailsCompleted: flag, maxPrice: amount, pricingType: text }),
  identityDocumentDetails: record({ status: text, type: record({ name: text }), id: text }),
  phoneVerificationDetails: text,
  emailVerificationDetails: record({ emailVerified: flag, email: text }),
});

export const server = requestsOf({
  START_ASSURED_SIGNUP: readStepReply,
  GET_ALL_SIGN_UP_INFO: record({ data: required(readSignUpInfo) }),
  CONFIRM_TUTOR_PARTNERSHIP: anyAnswer,
  FETCH_TUTOR_PARTNERSHIP_PERC: record({
    /** The transaction fee in per cent. */
    data: number,
    /** The marketplace itself has moved the account from a subscription to the partnership. */
    v1tov2Migrated: flag,
  }),
  MY_MEMBERSHIP_PAGE: record({ CoinsBalance: amount, MembershipEndOn: text }),
  MIGRATE_TUTOR_PARTNERSHIP: readStepReply,
  JOIN_ASSURED_PARTNERSHIP: anyAnswer,
  GET_FREE_TRIAL_INFO: record({ referralLink: text, reviewLink: text }),
  CONTINUE_FREE_TRIAL: readStepReply,
  SKIP_TRAINING: readStepReply,
});

export const startApplication = () => server.get('START_ASSURED_SIGNUP');

export const loadSignUpInfo = async () => (await server.get('GET_ALL_SIGN_UP_INFO')).data;

export const confirmApplication = () => server.get('CONFIRM_TUTOR_PARTNERSHIP');

export const loadPartnershipTerms = () => server.get('FETCH_TUTOR_PARTNERSHIP_PERC');

export const loadExistingMembership = () => server.get('MY_MEMBERSHIP_PAGE');

export const migrateToPartnership = () => server.get('MIGRATE_TUTOR_PARTNERSHIP');

export const joinPartnership = () => server.get('JOIN_ASSURED_PARTNERSHIP');

export const loadFreeTrialLinks = () => server.get('GET_FREE_TRIAL_INFO');

export const continueFreeTrial = () => server.get('CONTINUE_FREE_TRIAL');

export const skipTraining = () => server.get('SKIP_TRAINING');
