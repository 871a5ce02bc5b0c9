import { addEnquiry, profileOf } from '../../tables';
import type { Account } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import { defineTable, type World } from '../../world/world';

const FIRST_STEPS = ['CREATE_CONTACT', 'VERIFY_PHONE', 'VERIFY_EMAIL', 'MAIN_ENROLLMENT_PAGE'] as const;

const STEPS = {
  INDIVIDUAL: [
    ...FIRST_STEPS,
    'SUMMARY_ENROLL',
    'UPLOAD_PHOTO_ENROLL',
    'IDENTITY_VERIFICATION',
    'JOIN_BRIVOLO_PARTNERSHIP',
    'PAYMENT_ENROLL',
    'BUY_COINS',
  ],
  COMPANY: [
    ...FIRST_STEPS,
    'UPLOAD_PHOTO_ENROLL',
    'SUMMARY_ENROLL',
    'ADD_CATEGORIES_ENROLL',
    'RELATED_CATEGORIES_ENROLL',
  ],
} as const;

/** Whoever is at one of these goes through all that follow, also long after sign-up. */
const PARTNER_STEPS = [
  'JOIN_BRIVOLO_PARTNERSHIP',
  'V2_APPLICATION',
  'PENDING_PARTNERSHIP',
  'PENDING_DEMO_AVAILABILITY',
];

type Step = (typeof STEPS)[keyof typeof STEPS][number];

/** Only a tutor who signs up to teach that topic is led to the step. */
const TOPIC_OF_STEP: Partial<Record<Step, string>> = {
  JOIN_BRIVOLO_PARTNERSHIP: 'Spoken English',
  PAYMENT_ENROLL: 'Yoga',
  BUY_COINS: 'Chess',
};

const FIRST_ENQUIRIES = 3;

/** In place of the orders above, for all who sign up in this world. */
export const plannedSteps = defineTable((): string[] => []);

/**
 * Moves the account on if it stands at this step, and gives the step's reply. A request that is repeated,
 * or that comes from the profile pages, moves nothing. A step outside the orders above is the last.
 */
export function finishStep(world: World, account: Account, step: Step | (string & {})) {
  if (account.nextStep === step) {
    const next = stepAfter(world, account, step);
    account.nextStep = next ?? 'DASHBOARD';
    // After sign-up the app does not ask for this code.
    if (next === 'VERIFY_EMAIL') world.codes.send(account, 'email');
    if (!next && account.profileStatus === 'ENROLLMENT') goLive(world, account);
  }
  return { success: true, nextStep: account.nextStep };
}

function stepAfter(world: World, account: Account, step: string) {
  const planned = plannedSteps(world);
  if (planned.includes(step)) return planned[planned.indexOf(step) + 1];
  if (PARTNER_STEPS.includes(step)) return PARTNER_STEPS[PARTNER_STEPS.indexOf(step) + 1];
  const steps: readonly Step[] = STEPS[account.providerType];
  const place = steps.indexOf(step as Step);
  return place < 0 ? undefined : steps.slice(place + 1).find((later) => isDue(world, account, later));
}

function isDue(world: World, account: Account, step: Step) {
  if (step === 'VERIFY_PHONE') return !account.isPhoneVerified;
  if (step === 'VERIFY_EMAIL') return !account.isEmailVerified;
  if (account.profileStatus !== 'ENROLLMENT') return false;
  const { categories } = profileOf(world, account);
  if (step in TOPIC_OF_STEP) return categories[0]?.topicName === TOPIC_OF_STEP[step];
  if (step !== 'RELATED_CATEGORIES_ENROLL') return true;
  return categories.some(({ answers }) => answers === null);
}

/** Ends onboarding: students who look for the provider's categories are sent their way. */
function goLive(world: World, account: Account) {
  Object.assign(account, { profileStatus: 'ACTIVE', nextStep: 'DASHBOARD' });
  const { categories } = profileOf(world, account);
  for (let place = 0; place < FIRST_ENQUIRIES; place++) {
    const category = categories[place % categories.length];
    if (!category) return;
    const { topicId, topicName } = category;
    addEnquiry(world, account, {
      topic: { topicId, topicName },
      need: `Looking for ${topicName} classes, twice a week. I can start right away.`,
      createdAt: world.clock.now() - (place + 1) * 7 * MINUTE,
    });
  }
}
