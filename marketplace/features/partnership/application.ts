import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { FEE_TERMS, type Profile, profileOf, removeObstacle } from '../../tables';
import { type Account, defineAccountFields, fullName } from '../../world/accounts';
import type { World } from '../../world/world';
import { inboxFields } from '../enquiries';
import { finishStep } from '../sign-up/steps';
import { trainee } from './bookings';

const PRICING_PAGE = '/newProvider/branchPricingInfo';
const DOCUMENT_NAMES: Record<string, string> = {
  AADHAR: 'Aadhar Card',
  PAN: 'Pan Card',
  DL: 'Driving License',
};

const applicant = defineAccountFields(
  {
    hasConfirmedApplication: false,
    /** The marketplace has moved the account itself; only the provider's consent is missing. */
    v1tov2Migrated: false,
  },
  { migrated: { v1tov2Migrated: true } },
);

export const partnerApplication: Feature = {
  endpoints: handlers({
    // A provider who only looks in from the dashboard stands at no step, and may turn back.
    START_ASSURED_SIGNUP: signedIn(({ world, account }) =>
      finishStep(world, account, 'JOIN_BRIVOLO_PARTNERSHIP'),
    ),

    GET_ALL_SIGN_UP_INFO: signedIn(({ world, account }) => ({ data: signUpInfoOf(world, account) })),

    CONFIRM_TUTOR_PARTNERSHIP: signedIn(({ world, account }) => {
      const profile = profileOf(world, account);
      if (!account.isEmailVerified || !profile.photo || !profile.identity || !highestPriceOf(profile)) {
        throw new HttpError(400, 'The profile is not complete');
      }
      applicant(account).hasConfirmedApplication = true;
      return { success: true };
    }),

    FETCH_TUTOR_PARTNERSHIP_PERC: signedIn(({ account }) => ({
      data: FEE_TERMS.percentage,
      v1tov2Migrated: applicant(account).v1tov2Migrated,
    })),

    MIGRATE_TUTOR_PARTNERSHIP: signedIn(({ world, account, session }) => {
      const { hasConfirmedApplication, v1tov2Migrated } = applicant(account);
      if (session.admin) throw new HttpError(400, 'Only the provider can agree');
      if (!hasConfirmedApplication && !v1tov2Migrated) throw new HttpError(400, 'There is no application');
      if (!account.isTransactionTutor) makePartner(world, account);
      return { success: true, nextStep: account.nextStep };
    }),

    JOIN_ASSURED_PARTNERSHIP: signedIn(({ world, account }) => {
      finishStep(world, account, 'PENDING_PARTNERSHIP');
      return { success: true };
    }),

    GET_FREE_TRIAL_INFO: signedIn(({ world, account }) => ({
      referralLink: `${world.origin}/tutors/${account.memberId}/join`,
      reviewLink: `${world.origin}/tutors/${account.memberId}/review`,
    })),

    CONTINUE_FREE_TRIAL: signedIn(({ world, account }) => finishStep(world, account, 'FREE_TRIAL_INFO')),
  }),

  pageActions: [
    {
      label: 'Charge ₹ 600 per hour',
      isOffered: ({ path }) => path === PRICING_PAGE,
      run: ({ world, account }) => {
        for (const category of profileOf(world, account).categories) {
          category.answers = { ...category.answers, price: '600' };
        }
        return 'Your price is saved.';
      },
    },
  ],
};

function makePartner(world: World, account: Account) {
  Object.assign(account, {
    tutorType: 'STANDARD',
    isTransactionTutor: true,
    nextStep: 'PENDING_PARTNERSHIP',
  });
  inboxFields(account).assuredTopic = '';
  removeObstacle({ world, account }, 'MIGRATE_TUTOR_MESSAGE');
  trainee(account).isTrainingAttended = false;
}

const highestPriceOf = ({ categories }: Profile) =>
  Math.max(0, ...categories.map(({ answers }) => Number(answers?.price) || 0));

function signUpInfoOf(world: World, account: Account) {
  const profile = profileOf(world, account);
  const { gender, photo, identity, summary, categories } = profile;
  const maxPrice = highestPriceOf(profile);
  return {
    profileInformation: {
      name: fullName(account),
      gender: gender === 'UNKNOWN' ? undefined : gender.charAt(0) + gender.slice(1).toLowerCase(),
    },
    profilePhotoDetails: { status: photo?.status ?? 'PENDING', imageUrl: photo?.url },
    backgroundCheck: summary.length > 80 ? `${summary.slice(0, 80).trimEnd()}…` : summary,
    classesConducted: categories.map(({ topicName }) => topicName).join(', '),
    pricingDetails: { pricingDetailsCompleted: maxPrice > 0, maxPrice, pricingType: 'per hour' },
    identityDocumentDetails: {
      status: identity?.status ?? 'PENDING',
      type: identity ? { name: DOCUMENT_NAMES[identity.idType] ?? identity.idType } : undefined,
      id: identity?.idNumber,
    },
    phoneVerificationDetails: account.mobileNumber,
    emailVerificationDetails: { emailVerified: account.isEmailVerified, email: account.email },
  };
}
