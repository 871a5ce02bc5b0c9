import { useRef, useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { Id, RouteParams } from '@/services/navigation/routes';
import { useStartPayment } from '../payment/useStartPayment';
import { usePromoCode } from '../promo/usePromoCode';
import { HOME_CURRENCY } from '../shared/packages';
import { loadOrderSummary, type OrderSummary } from './api';
import { offersAddOn, runsUrgencyOffer } from './orderRules';
import { priceOrder } from './priceOrder';

export type OrderParams = RouteParams['OrderSummaryForUpgrade'];
export type Order = ReturnType<typeof useOrder>;

/** One order and the provider's choices for it. The price and the payment are made from the same choices. */
export function useOrder(params: OrderParams, allowsUrgencyOffer: boolean) {
  const { tierName, fromPage, planType } = params;
  const [pricingPlanId, setPricingPlanId] = useState(params.pricingPlanId);
  const [isAddOnRemoved, setAddOnRemoved] = useState(false);
  const visitId = useRef(params.paymentVisitId ?? undefined);
  const currencySymbol = useAccount().currencySymbol || HOME_CURRENCY;
  const isHomeCurrency = currencySymbol === HOME_CURRENCY;

  async function load() {
    const reply = await loadOrderSummary({
      pricingPlanId,
      paymentVisitId: visitId.current,
      tierName,
      fromPage,
    });
    visitId.current = reply.paymentVisitId ?? visitId.current;
    return reply;
  }
  const loaded = useLoaded(load, pricingPlanId);
  const summary = loaded.data;

  const promo = usePromoCode(summary && { pricingPlanId, amount: summary.productAmount }, params.promoCode);

  /** All that the page shows of a summary: an offer may have ended since, and the balance hides it from the total. */
  const shownOf = (quote: OrderSummary) =>
    JSON.stringify({
      ...quote,
      paymentVisitId: undefined,
      timerStartTime: undefined,
      numberOfDaysLeftOfTierPlan: offersAddOn(quote, params, isHomeCurrency),
    });

  const payment = useStartPayment(async () => {
    const [latest, isSamePromotion] = await Promise.all([load(), promo.isAsShown()]);
    loaded.update(() => latest);
    const isAsShown = isSamePromotion && summary !== undefined && shownOf(latest) === shownOf(summary);
    return { isAsShown, balance: latest.availableBalance, paymentVisitId: visitId.current };
  });

  const isAddOnOffered = summary !== undefined && offersAddOn(summary, params, isHomeCurrency);
  const choices = {
    hasAddOn: isAddOnOffered && !isAddOnRemoved,
    hasUrgencyOffer: allowsUrgencyOffer && summary !== undefined && runsUrgencyOffer(summary, params),
    promotion: promo.promotion,
    planType,
    isHomeCurrency,
  };

  function changePricingPlan(id: Id) {
    promo.clearRefusal();
    setPricingPlanId(id);
  }

  const pay = () =>
    payment.start({
      featuredPricingPlanId: pricingPlanId,
      addProfileImprovementProduct: choices.hasAddOn,
      promoCode: promo.appliedCode,
      fromPage: fromPage || undefined,
      showUrgencyTimer: choices.hasUrgencyOffer || undefined,
    });

  return {
    ...choices,
    loaded,
    price: summary && priceOrder(summary, choices),
    pricingPlanId,
    changePricingPlan,
    currencySymbol,
    isAddOnOffered,
    setAddOnRemoved,
    promo,
    payment,
    pay,
  };
}
