import { useRef, useState } from 'react';
import { loadMembership } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { Id, RouteParams } from '@/services/navigation/routes';
import { useStartPayment } from '../payment/useStartPayment';
import type { Promotion } from '../promo/api';
import { usePromoCode } from '../promo/usePromoCode';
import { HOME_CURRENCY } from '../shared/packages';
import { loadOrderSummary, type OrderSummary } from './api';
import { billOf } from './orderRules';

export type OrderParams = RouteParams['OrderSummaryForUpgrade'];

const daysLeft = (summary?: OrderSummary) => summary?.numberOfDaysLeftOfTierPlan ?? 0;

/** One order and the provider's choices for it. The page draws its bill, and no order is placed at another. */
export function useOrder(params: OrderParams, allowsUrgencyOffer: boolean) {
  const { tierName, fromPage } = params;
  const [pricingPlanId, setPricingPlanId] = useState(params.pricingPlanId);
  const [isAddOnRemoved, setAddOnRemoved] = useState(false);
  const visitId = useRef(params.paymentVisitId ?? undefined);
  const currencySymbol = useAccount().currencySymbol || HOME_CURRENCY;

  async function load() {
    const paymentVisitId = visitId.current;
    const [summary, membership] = await Promise.all([
      loadOrderSummary({ pricingPlanId, paymentVisitId, tierName, fromPage }),
      // Moving up leaves the plan's end where it is, so only the tier tells that it is done.
      params.planType === 'UPGRADE_TO_HIGHER_PLAN' ? loadMembership() : undefined,
    ]);
    visitId.current = summary.paymentVisitId ?? paymentVisitId;
    return { ...summary, presentTier: membership?.presentTier };
  }
  const loaded = useLoaded(load, pricingPlanId);
  const summary = loaded.data;
  const promo = usePromoCode(summary && { pricingPlanId, amount: summary.productAmount }, params.promoCode);

  const isHomeCurrency = currencySymbol === HOME_CURRENCY;
  const billNow = (quote: OrderSummary, promotion: Promotion | undefined) =>
    billOf(quote, params, { promotion, isAddOnRemoved, allowsUrgencyOffer, isHomeCurrency });
  const bill = summary && billNow(summary, promo.promotion);

  const payment = useStartPayment(async () => {
    const [latest, promotion] = await Promise.all([load(), promo.loadAgain()]);
    loaded.show(latest);
    const latestBill = billNow(latest, promotion);
    return {
      isAsShown: JSON.stringify(latestBill) === JSON.stringify(bill),
      isPlanPaid: latest.presentTier !== summary?.presentTier || daysLeft(latest) > daysLeft(summary),
      total: latestBill.total,
      balance: latest.availableBalance,
      paymentVisitId: visitId.current,
    };
  });

  const pay = () =>
    payment.start({
      featuredPricingPlanId: pricingPlanId,
      addProfileImprovementProduct: bill?.hasAddOn,
      promoCode: promo.appliedCode,
      fromPage: fromPage || undefined,
      showUrgencyTimer: bill?.hasUrgencyOffer || undefined,
    });

  function changePricingPlan(id: Id) {
    promo.clearRefusal();
    setPricingPlanId(id);
  }

  return {
    loaded,
    bill,
    pricingPlanId,
    changePricingPlan,
    currencySymbol,
    setAddOnRemoved,
    promo,
    payment,
    pay,
  };
}
