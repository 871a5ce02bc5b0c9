import type { Id } from '@/services/navigation/routes';
import { type MembershipPlan, packagesOfTier } from '../shared/api';
import { type PlanPackage, type PlanType, tierTitle } from '../shared/packages';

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
      const higher = tiers.map(({ name }) => tierTitle(name)).join(', ');
      const target = reply.currentPlanTier === 'STARTER' ? 'Pro' : higher.replace(/, (?=\w+$)/, ' or ');
      return { heading: `Upgrade to ${target} Membership for more benefits`, title: 'Upgrade Plan' };
    }
    default:
      return { heading: 'Renew your Premium Membership!' };
  }
}

/** Names the card in front, in capitals once the provider has turned to it. */
export function buttonLabelOf(offer: PlanOffer, card: number, hasTurned: boolean) {
  const { name } = offer.tiers[card] ?? {};
  if (!isHigherTierMode(offer) || !name) return 'Next';
  if (offer.reply.currentPlanTier === 'STARTER') return `Upgrade to ${tierTitle(name)}`;
  return hasTurned ? `UPGRADE TO ${name}` : `Upgrade To ${tierTitle(name)}`;
}

export function freeDaysNotice({ reply, tiers }: PlanOffer, isTransactionTutor: boolean) {
  const { planEndDate, numberOfDaysLeftOfTierPlan: days } = reply;
  const shown = tiers.map(({ name }) => tierTitle(name));
  if (!planEndDate || days === undefined || shown.length === 0) return undefined;
  const higher = shown.length === 2 ? ['Platinum'] : ['Platinum', 'Gold'];
  const meant = isTransactionTutor ? ['Pro'] : higher;
  // Only what can be selected here.
  const named = meant.every((tier) => shown.includes(tier)) ? meant : shown.slice(-1);
  return `Select ${named.join(' or ')}${named.length > 1 ? ',' : ''} and enjoy it for FREE for ${days} days`;
}
