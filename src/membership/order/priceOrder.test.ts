import type { OrderSummary } from './api';
import { coinsLine, offersAddOn, planTitle, runsUrgencyOffer } from './orderRules';
import { type OrderChoices, priceOrder } from './priceOrder';

function quoted(price: number, { balance = 0, rates = [9, 9] } = {}): OrderSummary {
  const net = Math.max(price - balance, 0);
  const [taxAmount1 = 0, taxAmount2 = 0] = rates.map((rate) => Math.round((net * rate) / 100));
  return {
    productAmount: price,
    subTotalAmount: price,
    availableBalance: balance,
    taxRate1: rates[0],
    taxRate2: rates[1],
    taxAmount1,
    taxAmount2,
    finalAmount: net + taxAmount1 + taxAmount2,
    profileImprovementsDetails: { showProfileImprovementsAddOns: true, amount: 99 },
  };
}

const IGST = { rates: [18, 0] };
const off = (promotionAmount: number, promotionType = 'Regular') => ({
  promotion: { promotionType, promotionAmount },
});
const ADD_ON = { hasAddOn: true };
const OFFER = { hasUrgencyOffer: true };

test.each<[string, OrderSummary, Partial<OrderChoices>, [number, number, number]]>([
  ['as quoted', quoted(556), {}, [556, 100, 656]],
  ['the offer on an upgrade rounds its tax', quoted(556), { ...OFFER, planType: 'UPGRADE' }, [528, 94, 622]],
  ['any other offer cuts the fraction', quoted(556), OFFER, [528, 96, 624]],
  ['add-on, IGST', quoted(500, IGST), ADD_ON, [599, 108, 707]],
  ['add-on and code', quoted(500), { ...ADD_ON, ...off(50) }, [549, 98, 647]],
  ['half a rupee of tax rounds up', quoted(1125, IGST), off(100), [1025, 185, 1210]],
  ['a coins offer takes nothing off', quoted(500), off(50, 'CoinsOffer'), [500, 90, 590]],
  ['a code above the price', quoted(100), off(500), [0, 0, 0]],
  ['part paid by the balance', quoted(500, { balance: 200 }), {}, [300, 54, 354]],
  ['a balance above the price', quoted(500, { balance: 800 }), {}, [0, 0, 0]],
  ['the same, in the offer', quoted(500, { balance: 800 }), OFFER, [0, 0, 0]],
  ['a balance that leaves some of the add-on', quoted(500, { balance: 520 }), ADD_ON, [79, 14, 93]],
  ['both taxes, though the quote had none', quoted(500, { balance: 496 }), ADD_ON, [103, 18, 121]],
  ['abroad, untaxed', quoted(500, { balance: 200 }), { isHomeCurrency: false, ...off(100) }, [200, 36, 400]],
])('%s', (_, summary, choices, expected) => {
  const { subTotal, gst, total } = priceOrder(Object.freeze(summary), { isHomeCurrency: true, ...choices });
  expect([subTotal, gst, total]).toEqual(expected);
});

test.each([
  [0, false, 175],
  [0, true, 180],
  [300, true, 165],
])(
  'with a balance of %i and an add-on: %s, the offer saves %i, and the lines add up',
  (balance, hasAddOn, saving) => {
    const order = priceOrder(quoted(3500, { balance }), { ...OFFER, hasAddOn, isHomeCurrency: true });
    expect(order.saving).toBe(saving);
    expect(order.subTotal).toBe(3500 + order.addOn - balance - saving);
    expect(order.taxes.tax1 + order.taxes.tax2).toBe(order.gst);
  },
);

test.each([
  [30, {}, true, true],
  [31, {}, true, false],
  [0, { isComingFromBuyMoreCoinsPage: true }, true, false],
  [0, {}, false, false],
])('the add-on with %i days left, opened with %j, at home %s: %s', (days, opened, isAtHome, isOffered) => {
  expect(offersAddOn({ ...quoted(500), numberOfDaysLeftOfTierPlan: days }, opened, isAtHome)).toBe(isOffered);
});

test('extending and moving up have no limited-time offer, and moving up counts additional coins', () => {
  const summary = { ...quoted(500), showTimer: true, productPlanName: 'GOLD', totalCoins: 0, adCredits: 250 };
  const types = [undefined, 'RENEW', 'EXTEND', 'UPGRADE_TO_HIGHER_PLAN'] as const;
  expect(types.map((planType) => runsUrgencyOffer(summary, { planType }))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(coinsLine(summary, { planType: 'UPGRADE_TO_HIGHER_PLAN' })).toBe(
    'No additonal Coins | 250 Ad Credits',
  );
  expect(planTitle(summary, {}, { promotionType: 'FreeMonth', freeMonths: 2 })).toBe(
    'Gold + \n2 Months of extra Subscription',
  );
});
