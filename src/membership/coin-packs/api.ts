import { doneIfAccepted } from '@/services/network/changes';
import {
  amount,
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
import { readPromotion } from '../shared/packages';

/** A pack of coins, or a partnership plan. Its prices are texts, which may hold commas. */
export type CoinPack = ValueOf<typeof readCoinPack>;

const readCoinPack = record({
  pricingPlanId: required(textOrNumber),
  actualAmount: text,
  /** The list price. */
  displayAmount: text,
  amountWithGst: text,
  displayAmtWithGst: text,
  maxCoinsAvailable: amount,
});

export type CoinPlansReply = ValueOf<typeof readCoinPlans>;

const readCoinPlans = record({
  /** False sends the provider to the plan chooser. */
  loadCoinsPage: flag,
  buyCoinsDetail: list(readCoinPack),
  paymentVisitId: textOrNumber,
  subscriptionPlan: flag,
  showDiscountPacks: flag,
  isUserPartofNewMonthlyPlans: flag,
  monthlyAutoPayAbTest: flag,
  showConversionGuaranteeInfo: flag,
  showSkipReasonPopup: flag,
  skipPageStr: text,
  promotionDetails: record({ offerCount: number, listOfPromotions: list(readPromotion) }),
});

export const server = requestsOf({
  BUY_MORE_COINS: readCoinPlans,
  SKIP_BUY_COINS: replyWith({ nextStep: text, tutorType: text }),
});

export const loadCoinsPlans = (toUpgrade: boolean | undefined) =>
  server.get('BUY_MORE_COINS', { toUpgrade: toUpgrade || undefined });

export const skipBuyingCoins = async () => doneIfAccepted(await server.get('SKIP_BUY_COINS'));
