import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { formatTime, isExpiring, planDaysLeftOf, planEndOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { buyer } from '../checkout/buyer';
import { advertisedPromotions, higherTierId, packagesOf } from '../checkout/catalogue';
import { openVisit } from '../checkout/visits';

const SUBSCRIPTION_TIERS = ['STARTER', 'PRO', 'BUSINESS'];
export const CLASSIC_TIERS = ['GOLD', 'PLATINUM'];

export const chooser = defineAccountFields(
  { isNewUiUpgradePageForApp: false, memberDisableStarterPlan: false },
  { newhome: { isNewUiUpgradePageForApp: true } },
);

export const planOffers: Feature = {
  endpoints: handlers({
    MEMBERSHIP_PLANS: signedIn(({ world, account, params }) => {
      const member = chooser(account);
      const planType = params.text('planType');
      const daysLeft = planDaysLeftOf(world, account);
      const movesUp = planType === 'UPGRADE_TO_HIGHER_PLAN';
      const listOfPromotions = advertisedPromotions();
      return {
        membershipPlanMap: movesUp ? higherTiersFor(world, account) : packagesFor(account),
        paymentVisitId: openVisit(world, account, planType).id,
        currentPlanTier: account.presentTier,
        memberDisableStarterPlan: member.memberDisableStarterPlan,
        // With it the app promises the days that are left for free, which a move up charges for.
        planEndDate:
          !movesUp && daysLeft > 0 && isExpiring(world, account)
            ? formatTime(account, planEndOf(world, account), 'DD MMM, YYYY')
            : undefined,
        numberOfDaysLeftOfTierPlan: daysLeft,
        offerCount: listOfPromotions.length,
        listOfPromotions,
        isUserPartofNewMonthlyPlans: member.isUserPartofNewMonthlyPlans,
        fromPage: params.text('_p') || 'UPGRADE_PAGE',
        showSkipReasonPopup: buyer(account).showSkipReasonPopup,
        // That page sells whole packages only.
        isNewUiUpgradePageForApp: member.isNewUiUpgradePageForApp && !movesUp,
      };
    }),

    UPGRADE_TO_PREMIUM: signedIn(({ world, account }) => ({
      membershipPlanMap: { GOLD: packagesOf('GOLD') },
      paymentVisitId: openVisit(world, account).id,
    })),
  }),
};

const tiersFor = (account: Account) =>
  CLASSIC_TIERS.includes(account.presentTier ?? '') ? CLASSIC_TIERS : SUBSCRIPTION_TIERS;

function packagesFor(account: Account) {
  const { memberDisableStarterPlan, isUserPartofNewMonthlyPlans } = chooser(account);
  const packages = (tier: string) =>
    packagesOf(tier, account).map(({ coins = 0, ...sold }, place) => ({
      ...sold,
      coins: isUserPartofNewMonthlyPlans ? Math.round(coins / (sold.month ?? 1)) : coins,
      active: tier === account.presentTier && place === 0,
    }));
  const tiers = tiersFor(account).filter((tier) => !(memberDisableStarterPlan && tier === 'STARTER'));
  return Object.fromEntries(tiers.map((tier) => [tier, packages(tier)]));
}

function higherTiersFor(world: World, account: Account) {
  const tiers = tiersFor(account);
  const offers = tiers.slice(tiers.indexOf(account.presentTier ?? '') + 1).flatMap((tier) => {
    // Without days to take over, the move up is the tier's shortest package.
    const id = planDaysLeftOf(world, account) > 0 ? higherTierId(tier) : packagesOf(tier)[0]?.pricingPlanId;
    return id === undefined ? [] : [[tier, { PricingPlan: { id } }] as const];
  });
  return Object.fromEntries(offers);
}
