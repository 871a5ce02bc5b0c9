import {
  amount,
  flag,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';

export const HOME_CURRENCY = '₹';

export type PlanType = 'UPGRADE' | 'FIRST_TIME_UPGRADE' | 'EXTEND' | 'RENEW' | 'UPGRADE_TO_HIGHER_PLAN';

/** One duration of one tier. Its prices are shown as the server wrote them. */
export type PlanPackage = ValueOf<typeof readPlanPackage>;

export const readPlanPackage = record({
  pricingPlanId: required(textOrNumber),
  month: number,
  coins: number,
  amount: text,
  /** The price before the offer; "0" when there is no offer. */
  promoOfferAmount: text,
  adCredits: number,
  active: flag,
});

export type PromotionItem = ValueOf<typeof readPromotion>;

export const readPromotion = record({ promotionCode: required(text), textOnPricingBanner: text });

/** "BUSINESS" is "Business". */
export const tierTitle = (tier: string) => tier.slice(0, 1).toUpperCase() + tier.slice(1).toLowerCase();

export function pricePerMonth(planPackage: PlanPackage | undefined) {
  const price = amount(planPackage?.amount);
  return price !== undefined && planPackage?.month ? Math.round(price / planPackage.month) : undefined;
}
