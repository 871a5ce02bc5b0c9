import type { Id } from '@/services/navigation/routes';
import { amount, number, text, type ValueOf } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type PromoResult = ValueOf<typeof readPromoResult>;

const readPromoResult = replyWith({
  /** "Regular" (an amount off), "CoinsOffer" or "FreeMonth". */
  promotionType: text,
  promotionAmount: amount,
  totalCoins: amount,
  freeMonths: number,
});

export const server = requestsOf({
  APPLY_PROMO_CODE: readPromoResult,
});

/** What a code is tried on; `amount` is the price before tax. */
export type PricedPlan = { pricingPlanId: Id | undefined; amount: number };

export const loadPromotion = (promoCode: string, plan: PricedPlan) =>
  server.get('APPLY_PROMO_CODE', { ...plan, from: 'Need', promoCode, fromApp: true });
