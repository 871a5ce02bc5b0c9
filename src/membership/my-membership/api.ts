import { DONE, doneUnlessRefused } from '@/services/network/changes';
import { amount, anything, flag, list, number, record, text, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';

const readFeeLevel = record({ type: text, desc: text, transactionFee: number, currentLevl: flag });

export type MembershipPage = ValueOf<typeof readMembershipPage>;

const readMembershipPage = record({
  presentTier: text,
  MembershipType: text,
  MembershipEndOn: text,
  lastActiveTieredSubscription: anything,
  lastActiveTierSubsEndDate: text,
  membershipExpiring: flag,
  showLowerToHigherBlock: flag,
  isUnderCallsAndMessagesScheme: flag,
  toShowFreeForCallAndMessageBenfit: flag,
  isCoinDeductionPerEnquiryTieredSub: flag,
  monthlyAutoPayAbTest: flag,
  isAutoPayCancel: flag,
  autoPayCancelDate: text,
  pricingPlanAmount: amount,
  memberDisableStarterPlan: flag,

  CoinsBalance: amount,
  lowCoinBalance: flag,
  coinsInfoMap: record({ showWarning: flag, warningMessage: text }),

  currentPackDetails: record({
    currentPackInfo: record({ type: text, description: text, processingPercentage: number }),
    /** From the highest level down. */
    allPackDetails: list(readFeeLevel),
    topUpCoins: number,
    premiumMembershipType: text,
    isV2SubscriptionPlanTutor: flag,
  }),
  isV1toV2Migrated: flag,
  processingPercentage: number,
  isUserPartOfRolloutTest: flag,
  streakDays: number,

  managerDetails: record({ image: text, name: text }),
  adCreditsBalance: amount,
  currentReferralBalance: amount,
  /** In bytes, and the allowance in GB. */
  totalStorageUsed: number,
  totalStorageAvailable: number,
});

export const server = requestsOf({
  MY_MEMBERSHIP_PAGE: readMembershipPage,
  CANCEL_AUTOPAY_SUBSCRIPTION: serverReply,
});

export const loadMembershipDetails = () => server.get('MY_MEMBERSHIP_PAGE');

export const cancelAutoPay = safeToRepeat(
  async () => doneUnlessRefused(await server.get('CANCEL_AUTOPAY_SUBSCRIPTION')),
  async () => (await loadMembershipDetails()).isAutoPayCancel && DONE,
);
