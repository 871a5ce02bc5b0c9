import { partnerOfferFor } from './partnerOffer';

test.each([
  ['Business Membership', false, undefined, undefined],
  ['Starter Membership', false, 'Apply for Tutor Partnership', 'higherPlan'],
  ['Starter Membership', true, 'Upgrade to Pro or Business', 'higherPlan'],
  ['Pro Membership', undefined, 'Upgrade to Business', 'higherPlan'],
  [null, false, 'Apply for Tutor Partnership', 'partnership'],
  ['Premium Membership', true, 'Upgrade', 'premium'],
])('%s, partner %s: "%s" opens %s', (MembershipType, currentPartnershipTier, button, opens) => {
  const currentPackDetails = { allPartnershipTierDetails: [{ currentPartnershipTier }] };
  const offer = partnerOfferFor({ MembershipType, currentPackDetails });
  expect([offer?.button, offer?.opens]).toEqual([button, opens]);
});

test('nothing is taken from a membership without its partnership tiers', () => {
  expect(partnerOfferFor({ MembershipType: 'Business Membership' })?.button).toBe('Upgrade');
});
