import type { Id } from '@/services/navigation/routes';
import { amount, number, text, type ValueOf } from '@/services/network/fields';
import { accepted, errorText, replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';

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

/** What a code takes off and adds. */
export type Promotion = Pick<
  ValueOf<typeof readPromoResult>,
  'promotionType' | 'promotionAmount' | 'totalCoins' | 'freeMonths'
>;

export type Answer = {
  promotion?: Promotion;
  refusal?: string;
  /** Why the server could not be asked. */
  failure?: string;
};

export async function loadPromotion(promoCode: string, plan: PricedPlan): Promise<Answer> {
  const reply = await server.get('APPLY_PROMO_CODE', { ...plan, from: 'Need', promoCode, fromApp: true });
  if (!accepted(reply)) return { refusal: errorText(reply) || SOMETHING_WENT_WRONG };
  const { promotionType, promotionAmount, totalCoins, freeMonths } = reply;
  return { promotion: { promotionType, promotionAmount, totalCoins, freeMonths } };
}
