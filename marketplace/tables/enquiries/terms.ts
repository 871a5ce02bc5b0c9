import { type Account, defineAccountFields } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';
import { type Enquiry, isAnswered } from './enquiry';
import { WITHIN_FIRST_HOUR } from './seeds';
import { enquiries, enquiriesOf } from './table';

/** What only an enquiry's own page shows. `PATCH /dev/enquiries/:id/terms` changes it. */
const ordinaryTerms = {
  /** A `buttonType` that stands between this provider and this student. */
  obstacle: '',
  /** The marketplace has answered for the provider, who only says whether they have called. */
  isAutoApplied: false,
  takesBids: false,
  bidCoins: null as number | null,
  contactedAt: null as number | null,
  /** This student is open at once only to providers with so many more reviews. */
  reviewsNeeded: 0,
  notes: null as string | null,
  /** What the provider wrote when turning the demo down. */
  demoCancelReason: null as string | null,
};

type Terms = typeof ordinaryTerms;

export const responder = defineAccountFields(
  {
    /** A `buttonType` that stands before every enquiry, such as "ID_VERIFY" or "PENDING_APPROVAL". */
    obstacle: '',
    /** While it is above 0, the provider waits out the first hour of each enquiry. */
    reviewsNeeded: 0,
    /** `STUDENT_NAME` stands where the name of the student was. */
    savedMessage: '',
    hasAddress: true,
    enqPreferenceChanged: false,
  },
  { international: { reviewsNeeded: 2, hasAddress: false } },
);

export const STUDENT_NAME = '{student}';

/** By place in the inbox. The tutor's older enquiries show the rarer next steps. */
const EVERY_INBOX: Record<number, Partial<Terms>> = { 10: { takesBids: true } };
const TUTOR_INBOX: Record<number, Partial<Terms>> = {
  20: { obstacle: 'ID_VERIFY' },
  21: { obstacle: 'PENDING_APPROVAL' },
  23: { obstacle: 'CITY_MATCH' },
  25: { obstacle: 'GENDER_MATCH' },
  26: { obstacle: 'CATEGORY_MATCH' },
  30: { obstacle: 'NOT_ELIGIBLE_FOR_MANUALLY_APPLIED' },
  32: { obstacle: 'MIGRATE_TUTOR_MESSAGE' },
  36: { isAutoApplied: true },
  37: { obstacle: 'UPGRADE_TO_REPLY' },
};
const TRANSACTION_INBOX: Record<number, Partial<Terms>> = {
  4: { notes: 'Prefers evening classes. Call again after the exams.' },
  12: { obstacle: 'NEED_CLOSED' },
  20: { obstacle: 'ID_VERIFY' },
  21: { obstacle: 'PENDING_APPROVAL' },
  23: { obstacle: 'MISSING_ATTRIBUTES' },
  25: { isAutoApplied: true },
  [WITHIN_FIRST_HOUR]: { reviewsNeeded: 2 },
  28: { obstacle: 'UPGRADE' },
};

const termsByEnquiry = defineTable((world) => {
  const seeded = new Map<number, Terms>();
  const inboxSizes = new Map<number, number>();
  const tutor = world.accounts.named('tutor').memberId;
  for (const { enqId, memberId } of enquiries(world)) {
    const isTransacting = world.accounts.withId(memberId)?.isTransactionTutor;
    const place = inboxSizes.get(memberId) ?? 0;
    inboxSizes.set(memberId, place + 1);
    seeded.set(enqId, {
      ...ordinaryTerms,
      ...EVERY_INBOX[place],
      ...(memberId === tutor && TUTOR_INBOX[place]),
      ...(isTransacting && TRANSACTION_INBOX[place]),
    });
  }
  return seeded;
});

export function termsOf(world: World, { enqId }: Enquiry): Terms {
  const terms = termsByEnquiry(world).get(enqId) ?? { ...ordinaryTerms };
  termsByEnquiry(world).set(enqId, terms);
  return terms;
}

/** One enquiry as one provider sees it. */
export type Viewing = { world: World; account: Account; enquiry: Enquiry };

export function removeObstacle({ world, account }: Omit<Viewing, 'enquiry'>, obstacle: string) {
  const holders = [responder(account), ...enquiriesOf(world, account).map((each) => termsOf(world, each))];
  for (const holder of holders) if (holder.obstacle === obstacle) holder.obstacle = '';
}

export const reviewsNeededFor = ({ world, account, enquiry }: Viewing) =>
  Math.max(responder(account).reviewsNeeded, termsOf(world, enquiry).reviewsNeeded);

/** A student who may write first can be called, charged and taught without a response. */
export const isInTouch = (enquiry: Enquiry) => isAnswered(enquiry) || enquiry.isLiveContact;

export const bidRangeOf = ({ coinsCount }: Enquiry) => ({
  minBidCoins: Math.ceil(coinsCount / 5),
  maxBidCoins: Math.ceil(coinsCount * 0.8),
});

export const NEED_ID_OFFSET = 700_000;
