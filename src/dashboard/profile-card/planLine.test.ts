import type { MembershipPage } from '@/services/account/types';
import type { CardTarget } from './cardTargets';
import { type PlanFacts, planLineOf } from './planLine';

const HOUR = 3_600_000;
const now = Date.UTC(2027, 0, 4);
const member: PlanFacts = {
  isCompany: false,
  isTransactionTutor: false,
  tutorType: 'STANDARD',
  isRetailPlan: true,
  membership: {},
  tierName: 'GOLD',
  now,
};

const where = (target?: CardTarget) =>
  target &&
  ('route' in target
    ? target.route === 'UpgradePlanPage'
      ? target.params?.planType
      : target.route
    : Object.values(target)[0]);
const read = (facts: Partial<PlanFacts>) =>
  planLineOf({ ...member, ...facts }).map((row) =>
    row.map(({ text, target }) => (target ? `${text} > ${where(target)}` : text)).join(', '),
  );

const BENEFITS = 'See Benefits > MyMembershipPage';
const partner = { isTransactionTutor: true };

test.each<[Partial<PlanFacts>, string[]]>([
  [{}, ['Gold > MyMembershipPage']],
  [{ tierName: '' }, ['UPGRADE > FIRST_TIME_UPGRADE']],
  [{ tierName: 'UPGRADE' }, ['Upgrade > FIRST_TIME_UPGRADE']],
  [{ tierName: undefined }, []],
  [{ tierName: '', isRetailPlan: false }, ['UPGRADE > /register/myMembership']],
  [{ isCompany: true }, ['Gold > /register/myMembership']],
  [
    { tutorType: 'FREE_TUTOR' },
    ['Tutor > MyMembershipPage', 'Apply for Tutor Partnership > BuyMoreCoinsPage'],
  ],
  [{ tutorType: 'ASPIRING_TUTOR' }, [`New Tutor Partner > MyMembershipPage, ${BENEFITS}`]],
  [{ ...partner, isCompany: true }, [`Tutor Partner > /register/myMembership, ${BENEFITS}`]],
  [{ ...partner, tutorType: 'ASSURED' }, [`Top Tutor > MyMembershipPage, ${BENEFITS}`]],
  [{ ...partner, tutorType: 'AASUPER_TUTOR' }, [`Super Tutor > MyMembershipPage, ${BENEFITS}`]],
  [{ ...partner, tutorType: 'SUPER_TUTOR', isCompany: true }, ['Super Tutor > MyMembershipPage']],
])('the plan line for %j', (facts, rows) => {
  expect(read(facts)).toEqual(rows);
});

const RENEW = 'Renew > EXTEND';
const UPGRADE = 'Upgrade > UPGRADE_TO_HIGHER_PLAN';

test.each<[string, number, MembershipPage, string | undefined]>([
  ['STARTER', 30 * 24 - 1, {}, `Starter Membership, ${RENEW}`],
  ['starter', 30 * 24, {}, `Starter Membership, ${UPGRADE}`],
  ['Starter', 1, { monthlyAutoPayAbTest: true }, `Starter Membership, ${UPGRADE}`],
  ['Starter', 1, { MembershipEndOn: undefined }, `Starter Membership, ${UPGRADE}`],
  ['PRO', -48, {}, `Pro Membership, ${RENEW}`],
  ['PRO', 45 * 24, {}, 'Pro Membership'],
  ['GOLD', 1, {}, undefined],
  ['PRO', 1, { currentPackDetails: {} }, undefined],
])('a %s subscription with %d hours left and %j', (presentTier, hoursLeft, more, row) => {
  const membership = {
    currentPackDetails: { isV2SubscriptionPlanTutor: true },
    MembershipEndOn: new Date(now + hoursLeft * HOUR).toISOString(),
    presentTier,
    ...more,
  };
  expect(read({ ...partner, membership })[1]).toBe(row);
});
