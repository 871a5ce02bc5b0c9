import { secondsUntil } from '@/services/dates/DateUtils';
import type { PromoResult } from '../promo/api';
import type { PlanType } from '../shared/packages';
import type { OrderSummary } from './api';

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
  promotion?: PromoResult,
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
