import { firstSelection, monthlyBill, offerOf, onlyContinues } from './offerRules';

const PLANS = { subscriptionPlan: true };
const MONTHLY = { ...PLANS, isUserPartofNewMonthlyPlans: true };
const DISCOUNTED = { showDiscountPacks: true };

test.each([
  ['monthly, signing up: the 12 months', MONTHLY, 3, 'ENROLLMENT', false, 2, 'Pay Now'],
  ['monthly, onboarded: the 12 months', MONTHLY, 2, undefined, false, 1, 'Pay Now'],
  ['a one-time fee, signing up: not the hidden card', PLANS, 3, 'ENROLLMENT', false, 1, 'Pay Now'],
  ['a one-time fee, onboarded: not the hidden card', PLANS, 2, undefined, false, 0, 'Continue'],
  ['a single plan', PLANS, 1, 'ENROLLMENT', false, 0, 'Pay Now'],
  ['plans drawn as discounted packs', { ...MONTHLY, ...DISCOUNTED }, 3, undefined, true, 1, 'Pay Now'],
  ['discounted packs', DISCOUNTED, 3, undefined, false, 1, 'Pay Now'],
  ['a single discounted pack', DISCOUNTED, 1, undefined, false, 0, 'Continue'],
])('first chosen: %s', (_, flags, count, status, isCoinsPage, place, label) => {
  const buyCoinsDetail = Array.from({ length: count }, (_, pricingPlanId) => ({ pricingPlanId }));
  const offer = offerOf({ ...flags, buyCoinsDetail }, isCoinsPage, status);
  expect([firstSelection(offer), onlyContinues(offer, place) ? 'Continue' : 'Pay Now']).toEqual([
    place,
    label,
  ]);
});

test.each([
  ['500', '590', undefined, '90', '590'],
  ['500', '590', 100, '72', '472'],
  ['499', '588.82', 100, '71.82', '470.82'],
  ['1,999', '2,358.82', undefined, '359.82', '2,358.82'],
  ['500', '590', 1000, '0', '0'],
])(
  'a monthly plan of %s (%s with tax), less %s: GST %s, total %s',
  (actualAmount, amountWithGst, off, gst, total) => {
    expect(monthlyBill({ pricingPlanId: 1, actualAmount, amountWithGst }, off)).toEqual({ gst, total });
  },
);
