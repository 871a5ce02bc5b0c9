import { planLookOf, planStepOf } from './planRules';

test.each([
  [
    { buttonText: 'RENEW', coins: 49 },
    { kind: 'label', label: 'Renew' },
  ],
  [
    { buttonText: 'RENEW', coins: 50 },
    { kind: 'coins', coins: 50, label: 'Renew' },
  ],
  [
    { buttonText: 'UPGRADE', coins: 500 },
    { kind: 'label', label: 'Upgrade' },
  ],
  [
    { buttonText: '', coins: 120 },
    { kind: 'coins', coins: 120, label: 'UPGRADE' },
  ],
  [{ buttonText: 'BUY COINS', coins: 5 }, { kind: 'buyCoins' }],
  [
    { buttonText: 'BUY COINS', coins: 80 },
    { kind: 'coins', coins: 80, label: 'Buy coins' },
  ],
  [{ tutorType: 'FREE_TUTOR', coins: 900 }, { kind: 'freeTutor' }],
  [{}, { kind: 'label', label: 'UPGRADE' }],
])('the button for %j is %j', (plan, look) => {
  expect(planLookOf(plan)).toEqual(look);
});

const retail = (buttonText: string) => ({ paymentPlanType: 'RETAIL', buttonText });
const upgradePage = (planType: string, headerTitle: string) => ({
  route: 'UpgradePlanPage',
  params: { planType, headerTitle },
});

test.each([
  [{ ...retail('RENEW'), tutorType: 'FREE_TUTOR' }, 'android', { route: 'BuyMoreCoinsPage' }],
  [{ buttonText: 'RENEW', buttonLink: 'provider/plans' }, 'android', { webPage: '/provider/plans' }],
  [{ buttonText: 'RENEW', buttonLink: '' }, 'android', { webPage: '/provider/makePayment' }],
  [retail('BUY COINS'), 'ios', { route: 'BuyMoreCoinsPage', params: { isCoinsPage: true } }],
  [retail('UPGRADE'), 'ios', upgradePage('UPGRADE', 'Upgrade Plan')],
  [retail('RENEW'), 'android', upgradePage('RENEW', 'Renew Plan')],
  [retail('RENEW'), 'ios', { route: 'MyMembershipPage' }],
  [retail('Renew'), 'android', { route: 'MyMembershipPage' }],
])('%j on %s leads to %j', (plan, os, step) => {
  expect(planStepOf(plan, os === 'ios')).toEqual(step);
});
