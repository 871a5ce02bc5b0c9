import {
  dictionary,
  either,
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { type PlanPackage, type PlanType, readPlanPackage, readPromotion } from './packages';

export type SatisfiedTutor = ValueOf<typeof readSatisfiedTutor>;

const readSatisfiedTutor = record({ name: required(text), imageUrl: text, location: text });

const readHigherTierOffer = record({ PricingPlan: record({ id: required(textOrNumber) }) });

export type MembershipPlan = ValueOf<typeof readMembershipPlan>;

const readMembershipPlan = record({
  /** A tier holds its packages, or for "UPGRADE_TO_HIGHER_PLAN" one offer. */
  membershipPlanMap: dictionary(either(list(readPlanPackage), readHigherTierOffer)),
  paymentVisitId: textOrNumber,
  currentPlanTier: text,
  memberDisableStarterPlan: flag,
  planEndDate: text,
  numberOfDaysLeftOfTierPlan: number,
  offerCount: number,
  listOfPromotions: list(readPromotion),
  isUserPartofNewMonthlyPlans: flag,
  fromPage: text,
  showSkipReasonPopup: flag,
  isNewUiUpgradePageForApp: flag,
});

export const server = requestsOf({
  MEMBERSHIP_PLANS: readMembershipPlan,
  UPGRADE_TO_PREMIUM: readMembershipPlan,
  GET_SATISFIED_TUTOR_LIST: record({ tutorsList: list(readSatisfiedTutor) }),
  SKIP_PAYMENT_REASON: replyWith({ nextStep: text }),
  GET_USER_NEXT_STEP: replyWith({ nextStep: text }),
});

export const loadSatisfiedTutors = async () => (await server.get('GET_SATISFIED_TUTOR_LIST')).tutorsList;

export const loadProfileStep = () => server.get('GET_USER_NEXT_STEP');

export const sendSkipReason = (reason: { skipReason: string; reasonText: string; pageType?: string }) =>
  server.get('SKIP_PAYMENT_REASON', reason);

/** `_p` names the limit that sent the provider here. */
export const loadPlans = (planType: PlanType | undefined, _p?: string) =>
  server.get('MEMBERSHIP_PLANS', { planType, _p });

export const loadPremiumPlans = () => server.get('UPGRADE_TO_PREMIUM');

export function packagesOfTier({ membershipPlanMap }: MembershipPlan, tier: string): PlanPackage[] {
  const offered = membershipPlanMap?.[tier];
  return Array.isArray(offered) ? offered : [];
}
