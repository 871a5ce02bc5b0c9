import type { Id } from '@/services/navigation/routes';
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
import { RequestError } from '@/services/network/RequestError';
import { requestsOf } from '@/services/network/replies';
import { loadPlans, packagesOfTier } from '../shared/api';
import type { PlanType } from '../shared/packages';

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

export const server = requestsOf({
  ORDER_SUMMARY: readOrderSummary,
});

type Wanted = { pricingPlanId?: Id; paymentVisitId?: Id; tierName?: string; fromPage?: string | null };

export const loadOrderSummary = ({ fromPage, ...wanted }: Wanted) =>
  server.get('ORDER_SUMMARY', { ...wanted, fromPage: fromPage || 'ORDER_SUMMARY' });

export async function loadPackages(planType: PlanType | undefined, tierName = '') {
  const plans = await loadPlans(planType);
  const packages = packagesOfTier(plans, tierName);
  if (packages.length === 0) throw new RequestError('unusable', 'The tier has no packages');
  return { packages, paymentVisitId: plans.paymentVisitId };
}
