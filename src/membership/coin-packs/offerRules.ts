import { toPaise } from '@/services/money';
import type { Id } from '@/services/navigation/routes';
import type { Promotion } from '../promo/api';
import type { CoinPack, CoinPlansReply } from './api';

export type Offer = ReturnType<typeof offerOf>;

/** The reply, with what follows from it for this provider. */
export function offerOf(
  reply: CoinPlansReply,
  isCoinsPage: boolean | undefined,
  profileStatus: string | undefined,
) {
  const entries = reply.buyCoinsDetail ?? [];
  const packs = reply.showDiscountPacks ? 'discounted' : 'coins';
  const view: 'partnership' | typeof packs = reply.subscriptionPlan && !isCoinsPage ? 'partnership' : packs;
  const isInEnrolment = profileStatus === 'ENROLLMENT' || profileStatus === 'INCOMPLETE';
  const isMonthly = reply.isUserPartofNewMonthlyPlans === true;
  return {
    ...reply,
    entries,
    view,
    profileStatus,
    isInEnrolment,
    isMonthly,
    isMonthlyAndOnboarded: isMonthly && !profileStatus,
    showNewTutorPlanOnly: reply.subscriptionPlan === true && entries.length === 1,
    /** The position that has no card. */
    hiddenPlace: view === 'partnership' && !isInEnrolment ? 1 : 2,
  };
}

/** What an entry sells and for how much, to be compared. Nothing once it is no longer sold. */
export function termsOf(offer: Offer, id: Id | undefined, promotion: Promotion | undefined) {
  const entry = offer.entries.find(({ pricingPlanId }) => pricingPlanId === id);
  if (!entry || offer.loadCoinsPage === false) return undefined;
  const { actualAmount, amountWithGst, maxCoinsAvailable } = entry;
  const renews = offer.monthlyAutoPayAbTest;
  return JSON.stringify([actualAmount, amountWithGst, maxCoinsAvailable, renews, promotion]);
}

export const showsMonthlyBlock = (offer: Offer, place: number) =>
  offer.view === 'partnership' && offer.isMonthly && (!offer.isInEnrolment || place === 1 || place === 2);

/** Never an entry whose price is nowhere on the page. */
export function firstSelection(offer: Offer) {
  if (!offer.subscriptionPlan) return offer.showDiscountPacks && offer.entries.length > 1 ? 1 : 0;
  const isShown = (place: number) => place !== offer.hiddenPlace || showsMonthlyBlock(offer, place);
  return Math.max(
    offer.entries.findLastIndex((_, place) => isShown(place)),
    0,
  );
}

/** Whether the button reads "Continue", not "Pay Now". */
export const onlyContinues = (offer: Offer, place: number) =>
  place === 0 && !offer.isMonthlyAndOnboarded && !offer.showNewTutorPlanOnly;

export const withoutCommas = (price = '') => price.replaceAll(',', '');

export const figureOf = (price: string | undefined) => Number.parseFloat(withoutCommas(price)) || 0;

export const isFree = ({ actualAmount = '' }: CoinPack) => Number.parseInt(actualAmount, 10) === 0;

export const isReduced = ({ actualAmount, displayAmount }: CoinPack) =>
  Boolean(displayAmount) && Math.trunc(figureOf(actualAmount)) !== Math.trunc(figureOf(displayAmount));

const GST_RATE = 0.18;

export function monthlyBill(plan: CoinPack, amountOff: number | undefined) {
  const price = figureOf(plan.actualAmount);
  if (amountOff === undefined) {
    return { gst: written(figureOf(plan.amountWithGst) - price), total: plan.amountWithGst ?? '' };
  }
  const lowered = Math.max(price - amountOff, 0);
  const gst = toPaise(GST_RATE * lowered);
  return { gst: written(gst), total: written(lowered + gst) };
}

const written = (figure: number) => toPaise(figure).toFixed(2).replace(/\.00$/, '');
