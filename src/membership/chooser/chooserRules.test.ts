import type { MembershipPlan } from '../shared/api';
import {
  buttonLabelOf,
  chosenPlanId,
  firstChoiceOf,
  freeDaysNotice,
  headingsOf,
  offerOf,
} from './chooserRules';

const packages = (ids: number[], active?: number) =>
  ids.map((pricingPlanId) => ({ pricingPlanId, active: pricingPlanId === active }));
const moveUp = (id: number) => ({ PricingPlan: { id } });

test.each<[string, MembershipPlan, number | undefined]>([
  [
    'the very first when none is marked',
    { membershipPlanMap: { STARTER: packages([1, 2]), PRO: packages([3]) } },
    1,
  ],
  [
    'the later of two marked',
    { membershipPlanMap: { STARTER: packages([1, 2], 1), PRO: packages([3, 4], 4) } },
    4,
  ],
  [
    'never a withdrawn tier',
    {
      memberDisableStarterPlan: true,
      membershipPlanMap: { SILVER: packages([1], 1), GOLD: packages([3, 4]) },
    },
    3,
  ],
  ['nothing of an offer in the wrong shape', { membershipPlanMap: { PRO: moveUp(9) } }, undefined],
  ['nothing of an empty reply', {}, undefined],
])('the chooser opens on %s', (_, reply, id) => {
  const offer = offerOf(reply, 'UPGRADE');
  expect(chosenPlanId(offer, firstChoiceOf(offer))).toBe(id);
});

test('a tier that lacks the chosen duration never orders the plan of another tier', () => {
  const offer = offerOf(
    { membershipPlanMap: { STARTER: packages([1, 2]), PRO: packages([3]), BUSINESS: [] } },
    'RENEW',
  );
  expect([0, 1, 2].map((card) => chosenPlanId(offer, { card, duration: 1 }))).toEqual([2, 3, undefined]);
});

test('a provider whose Starter plan is withdrawn is moved up, though they came to renew', () => {
  const membershipPlanMap = { STARTER: moveUp(7), PRO: moveUp(8), BUSINESS: moveUp(9) };
  const offer = offerOf(
    { memberDisableStarterPlan: true, currentPlanTier: 'STARTER', membershipPlanMap },
    'RENEW',
  );
  expect(headingsOf(offer).heading).toBe('Upgrade to Pro Membership for more benefits');
  expect(
    [0, 1].map((card) => [buttonLabelOf(offer, card, card > 0), chosenPlanId(offer, { card, duration: 0 })]),
  ).toEqual([
    ['Upgrade to Pro', 8],
    ['Upgrade to Business', 9],
  ]);
});

test.each([
  ['SILVER', ['GOLD', 'PLATINUM'], 'Gold or Platinum', 'Upgrade To Gold', 'Platinum'],
  ['GOLD', ['PLATINUM'], 'Platinum', 'Upgrade To Platinum', 'Platinum'],
  ['PRO', ['BUSINESS'], 'Business', 'Upgrade To Business', 'Business'],
])('from %s, the page names only %j', (currentPlanTier, tiers, heading, label, free) => {
  const membershipPlanMap = Object.fromEntries(tiers.map((tier, id) => [tier, moveUp(id)]));
  const plan = {
    currentPlanTier,
    membershipPlanMap,
    planEndDate: '15 May, 2027',
    numberOfDaysLeftOfTierPlan: 9,
  };
  const offer = offerOf(plan, 'UPGRADE_TO_HIGHER_PLAN');
  expect([headingsOf(offer).heading, buttonLabelOf(offer, 0, false), freeDaysNotice(offer, false)]).toEqual([
    `Upgrade to ${heading} Membership for more benefits`,
    label,
    `Select ${free} and enjoy it for FREE for 9 days`,
  ]);
});
