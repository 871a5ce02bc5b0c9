import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  branchTopicIdOf,
  FEE_TERMS,
  FEW_COINS,
  formatTime,
  isExpiring,
  planDaysLeftOf,
  planNameOf,
  standing,
} from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY } from '../../world/clock';
import { buyer } from '../checkout/buyer';
import { packagesOf, productWithId } from '../checkout/catalogue';
import { referralLedgerOf } from '../ranking/referrals';
import { gainedScore } from '../ranking/score';
import { CLASSIC_TIERS, chooser } from './offers';
import { storageOf } from './storage';

/** Everybody stands at the first, whose fee is the one that payments are charged. */
const FEE_LEVELS = [
  { type: 'Level 3', desc: '500+', transactionFee: FEE_TERMS.percentage - 4, currentLevl: false },
  { type: 'Level 2', desc: '100 - 500', transactionFee: FEE_TERMS.percentage - 2, currentLevl: false },
  { type: 'Level 1', desc: '0 - 100', transactionFee: FEE_TERMS.percentage, currentLevl: true },
];

export const membershipPage: Feature = {
  endpoints: handlers({
    MY_MEMBERSHIP_PAGE: signedIn(({ world, account }) => {
      // First, since it charges a running boost.
      const memberVelscore = standing(account).memberVelscore + gainedScore(world, account);
      const member = standing(account);
      const { presentTier, planEndsAt } = member;
      const endsOn = presentTier && new Date(planEndsAt).toISOString();
      const isClassic = CLASSIC_TIERS.includes(presentTier ?? '');
      const hasManager = presentTier !== null && presentTier !== 'STARTER';
      const { usedBytes, allowedGb } = storageOf(world, account);
      return {
        presentTier: presentTier ?? '',
        MembershipType: planNameOf(account),
        MembershipEndOn: endsOn,
        lastActiveTieredSubscription: presentTier,
        // The first day without the tier.
        lastActiveTierSubsEndDate:
          presentTier && formatTime(account, planEndsAt + DAY, 'YYYY-MM-DD[T]00:00:00'),
        membershipExpiring: isExpiring(world, account),
        showLowerToHigherBlock: isClassic && planDaysLeftOf(world, account) > 0,
        monthlyAutoPayAbTest: member.monthlyAutoPayAbTest,
        isAutoPayCancel: member.isAutoPayCancel,
        autoPayCancelDate: member.isAutoPayCancel ? endsOn : undefined,
        pricingPlanAmount: monthlyPriceOf(presentTier ?? ''),
        memberDisableStarterPlan: chooser(account).memberDisableStarterPlan,
        CoinsBalance: member.coins,
        lowCoinBalance: member.coins < FEW_COINS,
        coinsInfoMap: {
          showWarning: member.coins < FEW_COINS,
          warningMessage: 'You are running out of coins.',
        },
        currentPackDetails: packDetailsOf(account, hasManager),
        isUserPartOfRolloutTest: member.isUserPartOfRolloutTest,
        streakDays: member.streakDays,
        managerDetails: hasManager
          ? { name: 'Nisha Menon', image: `${world.origin}/assets/app/providerApp/portrait-7.png` }
          : undefined,
        adCreditsBalance: buyer(account).adCreditsBalance,
        currentReferralBalance: referralLedgerOf(world, account).balance,
        referralMaxAmount: member.referralMaxAmount,
        totalStorageUsed: usedBytes,
        totalStorageAvailable: allowedGb,
        isCertified: member.isCertified,
        memberVelscore,
        isMemberVelscoreUp: member.isMemberVelscoreUp,
        branchTopicId: branchTopicIdOf(account),
      };
    }),

    CANCEL_AUTOPAY_SUBSCRIPTION: signedIn(({ world, account }) => {
      const member = standing(account);
      if (!member.monthlyAutoPayAbTest || planDaysLeftOf(world, account) === 0) {
        return { success: false, message: 'You have no auto-pay to cancel.' };
      }
      member.isAutoPayCancel = true;
      return { success: true };
    }),
  }),
};

const packDetailsOf = (account: Account, isPremium: boolean) => ({
  isV2SubscriptionPlanTutor: account.isTransactionTutor,
  currentPackInfo: {
    type: 'Level 1',
    description: 'Your transaction fee falls as you teach more paid hours.',
    processingPercentage: FEE_TERMS.percentage,
  },
  allPackDetails: FEE_LEVELS,
  allPartnershipTierDetails: [{ currentPartnershipTier: account.isTransactionTutor }],
  topUpCoins: isPremium ? 1000 : 300,
  premiumMembershipType: isPremium ? 'PREMIUM' : '',
});

function monthlyPriceOf(tier: string) {
  const [shortest] = packagesOf(tier);
  return shortest && Math.round(productWithId(Number(shortest.pricingPlanId)).price / (shortest.month ?? 1));
}
