import { priceOrder } from '@/membership/order/priceOrder';
import type { EndpointName } from '@/services/network/endpointPaths';
import { endpointPaths } from '../../marketplace/core/stage';
import { openVisit } from '../../marketplace/features/checkout/visits';
import { expect, test } from '../walk';

// The two work a price out each in its own way, and share no code.
test('what the app shows is what the marketplace charges, in every mix', async ({ marketplace }) => {
  const { accessToken } = await marketplace.startSession('free');
  async function ask(endpoint: EndpointName, query: Record<string, string>) {
    const address = `${marketplace.url}${endpointPaths[endpoint]}?${new URLSearchParams(query)}`;
    return (await fetch(address, { headers: { 'X-Auth-Token': accessToken } })).json();
  }
  const world = marketplace.state();
  const both = [false, true];
  const atHome = [0, 300, 1996, 2000, 2040, 5000].flatMap((accountBalance) =>
    both.map((paysIgst) => ({ accountBalance, paysIgst, isInternationalTutor: false })),
  );
  const buyers = [...atHome, { accountBalance: 300, isInternationalTutor: true }];
  const choices = both.flatMap((hasAddOn) =>
    [undefined, 'UPGRADE' as const].flatMap((planType) =>
      both.map((hasUrgencyOffer) => ({ hasAddOn, planType, hasUrgencyOffer })),
    ),
  );
  const orders = [
    ['101', ''],
    ['101', 'SAVE100'],
    ['102', 'COINS50'],
    ['112', 'PRO500'],
  ] as const;

  for (const buyer of buyers) {
    const isHomeCurrency = !buyer.isInternationalTutor;
    const rupees = isHomeCurrency ? 1 : 100;
    // The add-on is sold at home alone.
    for (const choice of choices.filter(({ hasAddOn }) => isHomeCurrency || !hasAddOn)) {
      for (const [pricingPlanId, promoCode] of orders) {
        const account = Object.assign(world.accounts.named('free'), buyer, {
          showTimer: true,
          presentTier: null,
        });
        const paymentVisitId = String(openVisit(world, account, choice.planType).id);
        const summary = await ask('ORDER_SUMMARY', { pricingPlanId, paymentVisitId });
        const promotion = promoCode && (await ask('APPLY_PROMO_CODE', { pricingPlanId, promoCode }));
        const started = await ask('DO_PAYMENT', {
          featuredPricingPlanId: pricingPlanId,
          paymentVisitId,
          promoCode,
          addProfileImprovementProduct: String(choice.hasAddOn),
          showUrgencyTimer: String(choice.hasUrgencyOffer),
        });
        const { total } = priceOrder(summary, {
          ...choice,
          promotion: promotion || undefined,
          isHomeCurrency,
        });
        const mix = JSON.stringify([buyer, choice, pricingPlanId, promoCode]);
        expect(started.skipPaymentGateway ? 0 : started.payableAmount, mix).toBe(
          Math.round(total * rupees * 100),
        );
      }
    }
  }
});
