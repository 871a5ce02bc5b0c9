import { settings } from '@/services/settings';
import { tipLinkTarget } from './cardTargets';

const BASE = settings.SERVER_BASE_URL;

test.each([
  [`${BASE}/register/referAndEarn`, { route: 'ReferStudentsandEarn' }],
  [`${BASE}/provider/upgradeToPremiumPlan`, { route: 'UpgradePlanPage' }],
  [`${BASE}/invitation/newInvitation?from=tip`, { path: '/invitation/newInvitation?from=tip' }],
])('a tip link to %s stays with the marketplace', (address, target) => {
  expect(tipLinkTarget(address)).toEqual(target);
});

test.each([`${BASE}.evil.example/x`, `${BASE}@evil.example/x`, `https://evil.example/?to=${BASE}/x`])(
  'a tip link to %s is never opened signed in',
  (address) => expect(tipLinkTarget(address)).toEqual({ foreignAddress: address }),
);
