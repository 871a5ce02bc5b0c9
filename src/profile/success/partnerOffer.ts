import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import type { MembershipPage } from '@/services/account/types';

const CONTACT = 'Message or Call the Student to discuss requirements';

const HIGHER_PLAN = {
  heading: 'Upgrade to a Higher Plan for additional benefits',
  lines: [
    'Get additional details for each enquiry',
    'Block Students from Demos who are Exploring',
    'Coins Refund when Student misses demo',
  ],
};

const TEXTS = {
  partnership: {
    heading: 'Become a Tutor Partner and start Earning',
    lines: [CONTACT, 'Conduct a Demo Class to show your teaching style', 'Earn upto ₹ 80,000 per month*'],
    button: APPLY_FOR_PARTNERSHIP,
  },
  'Starter Membership': { ...HIGHER_PLAN, button: 'Upgrade to Pro or Business' },
  'Pro Membership': { ...HIGHER_PLAN, button: 'Upgrade to Business' },
  premium: {
    heading: 'Upgrade to Premium Membership and start Earning',
    lines: [CONTACT, 'Conduct a demo class to show your teaching style', 'Earn upto ₹80,000 per month*'],
    button: 'Upgrade',
  },
};

/** The texts go by the partnership first, the button by the plan first. Nothing on the highest plan. */
export function partnerOfferFor(membership: MembershipPage | undefined) {
  const tiers = membership?.currentPackDetails?.allPartnershipTierDetails;
  const plan = tiers && membership?.MembershipType;
  if (plan === 'Business Membership') return undefined;
  const isNoPartner = tiers?.[0]?.currentPartnershipTier === false;
  if (plan === 'Starter Membership' || plan === 'Pro Membership') {
    return { ...TEXTS[isNoPartner ? 'partnership' : plan], opens: 'higherPlan' } as const;
  }
  const opens = isNoPartner ? 'partnership' : 'premium';
  return { ...TEXTS[opens], opens } as const;
}
