import type { Id } from '@/services/navigation/routes';
import type { PlanPackage, PlanType } from '../shared/packages';
import { type MembershipPlan, packagesOfTier } from '../shared/plansApi';

type Tier = { name: string; packages: PlanPackage[]; higherTierId?: Id };
export type PlanOffer = { reply: MembershipPlan; planType: PlanType; tiers: Tier[] };
/** The card in front, and the place of the chosen duration, which stays the same across tiers. */
type Choice = { card: number; duration: number };

const LOWEST_TIERS = ['STARTER', 'SILVER'];

export const mustLeaveStarter = (reply: MembershipPlan) =>
  reply.memberDisableStarterPlan === true && reply.currentPlanTier === 'STARTER';

const isHigherTierMode = ({ planType }: Pick<PlanOffer, 'planType'>) => planType === 'UPGRADE_TO_HIGHER_PLAN';

export function offerOf(reply: MembershipPlan, askedType: PlanType): PlanOffer {
  const planType = mustLeaveStarter(reply) ? 'UPGRADE_TO_HIGHER_PLAN' : askedType;
  const tiers = Object.entries(reply.membershipPlanMap ?? {})
    .filter(([name]) => !(reply.memberDisableStarterPlan && LOWEST_TIERS.includes(name)))
    .map(([name, offered]): Tier => {
      if (!isHigherTierMode({ planType })) return { name, packages: packagesOfTier(reply, name) };
      return {
        name,
        packages: [],
        higherTierId: Array.isArray(offered) ? undefined : offered.PricingPlan?.id,
      };
    });
  return { reply, planType, tiers };
}

/** The last package that the server marks, or else the very first. */
export function firstChoiceOf({ tiers }: PlanOffer): Choice {
  const marked = tiers.flatMap(({ packages }, card) =>
    packages.flatMap(({ active }, duration) => (active ? [{ card, duration }] : [])),
  );
  return marked.at(-1) ?? { card: 0, duration: 0 };
}

/** Always a plan of the card in front. */
export function chosenPlanId({ tiers }: PlanOffer, { card, duration }: Choice) {
  const { packages = [], higherTierId } = tiers[card] ?? {};
  return higherTierId ?? (packages[duration] ?? packages[0])?.pricingPlanId;
}

export function headingsOf({ planType, reply, tiers }: PlanOffer): { heading: string; title?: string } {
  switch (planType) {
    case 'UPGRADE':
    case 'FIRST_TIME_UPGRADE':
      return { heading: 'Upgrade to Premium Membership', title: 'Upgrade Plan' };
    case 'EXTEND':
    case 'RENEW':
      return { heading: 'Renew your Premium Membership', title: 'Renew Plan' };
    case 'UPGRADE_TO_HIGHER_PLAN': {
      const higher = tiers.length === 1 ? 'Platinum' : 'Gold or Platinum';
      const target = reply.currentPlanTier === 'STARTER' ? 'Pro' : higher;
      return { heading: `Upgrade to ${target} Membership for more benefits`, title: 'Upgrade Plan' };
    }
    default:
      return { heading: 'Renew your Premium Membership!' };
  }
}

/** `turnedTo` is the card that the provider has brought to the front, if any. */
export function buttonLabelOf(offer: PlanOffer, turnedTo: number | undefined) {
  if (!isHigherTierMode(offer)) return 'Next';
  if (offer.reply.currentPlanTier === 'STARTER') {
    return ['Upgrade to Pro', 'Upgrade to Business'][turnedTo ?? 0] ?? 'NEXT';
  }
  if (turnedTo === undefined) return offer.tiers.length === 1 ? 'Upgrade To Business' : 'Upgrade To Gold';
  return ['UPGRADE TO GOLD', 'UPGRADE TO PLATINUM'][turnedTo] ?? 'NEXT';
}

export function freeDaysNotice({ reply, tiers }: PlanOffer, isTransactionTutor: boolean) {
  const { planEndDate, numberOfDaysLeftOfTierPlan: days } = reply;
  if (!planEndDate || days === undefined) return undefined;
  const higher = tiers.length === 2 ? 'Platinum' : 'Platinum or Gold,';
  return `Select ${isTransactionTutor ? 'Pro' : higher} and enjoy it for FREE for ${days} days`;
}
