import type { Id } from '@/services/navigation/routes';
import {
  amount,
  anything,
  dictionary,
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { RequestError } from '@/services/network/RequestError';
import { requestsOf } from '@/services/network/replies';
import { type PlanType, readPlanPackage } from '../shared/packages';

export type OrderSummary = ValueOf<typeof readOrderSummary>;

const readOrderSummary = record({
  productPlanName: text,
  productAmount: required(amount),
  productPlanValidity: text,
  totalCoins: amount,
  adCredits: amount,
  validityStr: text,
  availableBalance: amount,
  /** Before the balance is taken off; the taxes and `finalAmount` are after it. */
  subTotalAmount: required(amount),
  taxRate1: number,
  taxRate2: number,
  taxAmount1: amount,
  taxAmount2: amount,
  finalAmount: required(amount),
  showTimer: flag,
  timerStartTime: textOrNumber,
  numberOfDaysLeftOfTierPlan: number,
  profileImprovementsDetails: record({ showProfileImprovementsAddOns: flag, amount, displayAmount: amount }),
  paymentVisitId: textOrNumber,
});

const replies = {
  ORDER_SUMMARY: readOrderSummary,
  // What a tier holds depends on the plan type.
  MEMBERSHIP_PLANS: record({ membershipPlanMap: dictionary(anything), paymentVisitId: textOrNumber }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    order: typeof replies;
  }
}

const server = requestsOf<'order'>(replies);

type Wanted = { pricingPlanId?: Id; paymentVisitId?: Id; tierName?: string; fromPage?: string | null };

export const loadOrderSummary = ({ fromPage, ...wanted }: Wanted) =>
  server.get('ORDER_SUMMARY', { ...wanted, fromPage: fromPage || 'ORDER_SUMMARY' });

export async function loadPackages(planType: PlanType | undefined, tierName = '') {
  const { membershipPlanMap, paymentVisitId } = await server.get('MEMBERSHIP_PLANS', { planType });
  const packages = list(readPlanPackage)(membershipPlanMap?.[tierName]);
  if (!packages?.length) throw new RequestError('unusable', 'The tier has no packages');
  return { packages, paymentVisitId };
}
