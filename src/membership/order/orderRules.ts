import { secondsUntil } from '@/services/dates/accountClock';
import type { Promotion } from '../promo/api';
import type { PlanType } from '../shared/packages';
import type { OrderSummary } from './api';
import { type OrderChoices, priceOrder } from './priceOrder';

type Opened = { planType?: PlanType; isComingFromBuyMoreCoinsPage?: boolean };

const ADD_ON_DAYS = 30;
const OFFER_SECONDS = 1800;

export function offersAddOn(summary: OrderSummary, opened: Opened, isHomeCurrency: boolean) {
  const { profileImprovementsDetails: addOn, numberOfDaysLeftOfTierPlan = 0 } = summary;
  return (
    isHomeCurrency &&
    !opened.isComingFromBuyMoreCoinsPage &&
    addOn?.showProfileImprovementsAddOns === true &&
    addOn.amount !== undefined &&
    numberOfDaysLeftOfTierPlan <= ADD_ON_DAYS
  );
}

export const runsUrgencyOffer = ({ showTimer }: OrderSummary, { planType }: Opened) =>
  showTimer === true && planType !== 'EXTEND' && planType !== 'UPGRADE_TO_HIGHER_PLAN';

export const offerSecondsLeft = ({ timerStartTime }: OrderSummary) =>
  Math.max(OFFER_SECONDS + (secondsUntil(timerStartTime) ?? -OFFER_SECONDS), 0);

export function planTitle(
  { productPlanName: name = '' }: OrderSummary,
  opened: Opened,
  promotion?: Promotion,
) {
  const written = opened.isComingFromBuyMoreCoinsPage ? name : name.slice(0, 1) + name.slice(1).toLowerCase();
  const { promotionType, totalCoins = 0, freeMonths = 0 } = promotion ?? {};
  if (promotionType === 'CoinsOffer' && totalCoins > 0)
    return `${written} + \n${totalCoins} Brivolo Coins Free`;
  if (promotionType === 'FreeMonth' && freeMonths > 0) {
    return `${written} + \n${freeMonths} Months of extra Subscription`;
  }
  return written;
}

export function coinsLine({ totalCoins = 0, adCredits, validityStr }: OrderSummary, opened: Opened) {
  const additional = totalCoins > 0 ? `${totalCoins} additional Coins` : 'No additonal Coins';
  const included = opened.isComingFromBuyMoreCoinsPage ? '' : `${totalCoins} Coins`;
  const coins = opened.planType === 'UPGRADE_TO_HIGHER_PLAN' ? additional : included;
  return [coins, adCredits && `${adCredits} Ad Credits`, validityStr].filter(Boolean).join(' | ');
}

type Choices = Pick<OrderChoices, 'promotion' | 'isHomeCurrency'> & {
  isAddOnRemoved: boolean;
  allowsUrgencyOffer: boolean;
};

export type OrderBill = ReturnType<typeof billOf>;

/**
 * What an order buys, and what it costs. Two bills are compared before an order is placed, so this names what it takes
 * from the replies, and takes nothing that time alone changes.
 */
export function billOf(summary: OrderSummary, opened: Opened, choices: Choices) {
  const { isAddOnRemoved, allowsUrgencyOffer, promotion, isHomeCurrency } = choices;
  const isAddOnOffered = offersAddOn(summary, opened, isHomeCurrency);
  const terms = {
    hasAddOn: isAddOnOffered && !isAddOnRemoved,
    hasUrgencyOffer: allowsUrgencyOffer && runsUrgencyOffer(summary, opened),
    promotion,
    planType: opened.planType,
    isHomeCurrency,
  };
  return {
    ...terms,
    isAddOnOffered,
    title: planTitle(summary, opened, promotion),
    contents: coinsLine(summary, opened),
    totalCoins: summary.totalCoins,
    ...priceOrder(summary, terms),
  };
}
