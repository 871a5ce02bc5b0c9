import { APPLY_FOR_PARTNERSHIP, TUTOR_TYPE } from '@/services/account/constants';
import type { MembershipPage } from '@/services/account/types';
import { DateUtils } from '@/services/dates/DateUtils';
import type { RouteParams } from '@/services/navigation/routes';
import type { PictureName } from '@/theme';
import type { CardTarget } from './cardTargets';

export const MEMBERSHIP_WEB_PAGE = '/register/myMembership';

/** One word or link of the plan line. */
export type PlanItem = {
  text: string;
  look?: 'link' | 'bold';
  badge?: PictureName;
  target?: CardTarget;
};

export type PlanFacts = {
  isCompany: boolean;
  isTransactionTutor: boolean;
  tutorType?: string;
  isRetailPlan: boolean;
  membership: MembershipPage;
  /** The ranking's; empty when it has none or has failed, and absent while it is awaited. */
  tierName?: string;
  now: number;
};

const DAYS_TO_RENEW = 30;
const DAY = 86_400_000;

const LEVELS = new Map<string | undefined, PlanItem>([
  [TUTOR_TYPE.FREE_TUTOR, { text: 'Tutor' }],
  [TUTOR_TYPE.NEW_TUTOR, { text: 'New Tutor Partner' }],
  ['AASUPER_TUTOR', { text: 'Super Tutor', badge: 'superTutor' }],
  ['ASSURED', { text: 'Top Tutor', badge: 'topTutor' }],
]);

/** The rows that name the provider's tier or partnership level, with the links to move on from it. */
export function planLineOf(facts: PlanFacts): PlanItem[][] {
  const { isTransactionTutor, tutorType } = facts;
  const isFree = tutorType === TUTOR_TYPE.FREE_TUTOR;
  if (!isTransactionTutor && !isFree && tutorType !== TUTOR_TYPE.NEW_TUTOR) return tierRows(facts);

  const membershipPage: CardTarget = { route: 'MyMembershipPage' };
  if (tutorType === TUTOR_TYPE.SUPER_TUTOR) {
    return [[{ text: 'Super Tutor', look: 'bold', badge: 'super_tutor_icon', target: membershipPage }]];
  }
  const level = { text: 'Tutor Partner', ...LEVELS.get(tutorType), target: membershipTarget(facts) };
  if (isFree) {
    return [[level], [{ text: APPLY_FOR_PARTNERSHIP, look: 'link', target: { route: 'BuyMoreCoinsPage' } }]];
  }
  return [
    [level, { text: 'See Benefits', look: 'link', target: membershipPage }],
    ...subscriptionRows(facts),
  ];
}

function tierRows(facts: PlanFacts): PlanItem[][] {
  const { tierName, isRetailPlan } = facts;
  // A paying member must not be told to upgrade while the ranking is on its way.
  if (tierName === undefined) return [];
  const text = tierName === '' ? 'UPGRADE' : tierName.charAt(0) + tierName.slice(1).toLowerCase();
  if (!isRetailPlan) return [[{ text, look: 'link', target: { path: MEMBERSHIP_WEB_PAGE } }]];
  const hasPlan = tierName !== '' && tierName !== 'UPGRADE';
  const target = hasPlan
    ? membershipTarget(facts)
    : { ...upgrade('FIRST_TIME_UPGRADE'), isDelayed: true as const };
  return [[{ text, look: 'link', target }]];
}

function subscriptionRows({ membership, now }: PlanFacts): PlanItem[][] {
  if (membership.currentPackDetails?.isV2SubscriptionPlanTutor !== true) return [];
  const endsAt = DateUtils.getDatefromString(membership.MembershipEndOn ?? undefined).getTime();
  const isRenewDue = (endsAt - now) / DAY < DAYS_TO_RENEW && membership.monthlyAutoPayAbTest !== true;
  const renew: PlanItem = { text: 'Renew', look: 'link', target: upgrade('EXTEND') };
  const higher: PlanItem = { text: 'Upgrade', look: 'link', target: upgrade('UPGRADE_TO_HIGHER_PLAN') };

  switch (membership.presentTier?.toLowerCase()) {
    case 'starter':
      return [[{ text: 'Starter Membership' }, isRenewDue ? renew : higher]];
    case 'pro':
      return [[{ text: 'Pro Membership' }, ...(isRenewDue ? [renew] : [])]];
    default:
      return [];
  }
}

function membershipTarget({ isCompany }: PlanFacts): CardTarget {
  return isCompany ? { path: MEMBERSHIP_WEB_PAGE } : { route: 'MyMembershipPage', isDelayed: true };
}

function upgrade(planType: RouteParams['UpgradePlanPage']['planType']) {
  return { route: 'UpgradePlanPage', params: { planType, headerTitle: 'Upgrade Plan' } } as const;
}
