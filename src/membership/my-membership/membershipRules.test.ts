import { movePhoneTo } from '@test/phoneZone';
import { clock } from '@/services/clock';
import { accountZone, setAccountZone } from '@/services/dates/accountClock';
import { usageOf } from '../storage/usage';
import type { MembershipPage } from './api';
import {
  feeLevelText,
  isEndingSoon,
  isOfferedManager,
  nextFeeLevel,
  streakFeeText,
  writtenDay,
} from './partner/partnerRules';
import { higherTierBenefits, isInRenewalWindow } from './tier/tierRules';

const HOUR = 3_600_000;
const atLevel = (type: string, processingPercentage?: number, streakDays = 0): MembershipPage => ({
  isUserPartOfRolloutTest: true,
  streakDays,
  currentPackDetails: {
    currentPackInfo: { type, processingPercentage },
    allPackDetails: [{ type: 'Level 3' }],
  },
});

test.each([
  [29 * 24 + 23, true],
  [30 * 24 + 1, false],
  [-48, true],
])('a plan that ends in %i hours ends soon: %s', (hours, isSoon) => {
  expect(isEndingSoon({ MembershipEndOn: new Date(clock.now() + hours * HOUR).toISOString() })).toBe(isSoon);
});

test('abroad too a plan ends on the day of the account', () => {
  movePhoneTo('Europe/London');
  const now = Date.parse('2027-03-01T12:00:00Z');
  setAccountZone('2027-03-01T17:30:00', now);
  expect(writtenDay('2027-05-31T19:00:00Z')).toBe('01 Jun, 2027');
  expect(writtenDay('2027-06-01T00:00:00')).toBe('01 Jun, 2027');
  accountZone.replace({});
});

test.each([
  ['2026-06-15T00:00:00', true],
  ['2026-06-16T00:00:00', false],
  ['2024-11-27', true],
  [undefined, false],
])('on 15 June 2025 a tier that ends on %s may be renewed: %s', (lastActiveTierSubsEndDate, may) => {
  expect(isInRenewalWindow({ lastActiveTierSubsEndDate }, new Date(2025, 5, 15, 23))).toBe(may);
});

test.each([
  [24, 365, /reduce to 23% .* more than 365 days/],
  [16.1, 366, /reduce to 15\.1% .* more than 730 days/],
  [24, 731, /remain as 24% /],
  [1, 10, /1% transaction fees\.$/],
])('a fee of %s after a streak of %i days', (fee, days, words) => {
  expect(streakFeeText(atLevel('Level 1', fee, days))).toMatch(words);
});

test('fee levels leave out what the server has not given', () => {
  expect(feeLevelText(atLevel('Level 1', 24, 366))).toBe('Level 1 + 366 day streaks (24% Transaction fee)');
  expect(feeLevelText(atLevel('Level 1', undefined, 365))).toBe('Level 1');
  expect(['Level 1', 'Level 2', 'Level 3'].map((type) => nextFeeLevel(atLevel(type))?.type)).toEqual([
    undefined,
    'Level 3',
    undefined,
  ]);
  expect([streakFeeText({}), nextFeeLevel({})]).toEqual([undefined, undefined]);
});

test.each([
  ['STARTER', 'ASSURED', 'PREMIUM', true],
  [undefined, 'ASSURED', 'PREMIUM', true],
  ['PRO', 'STANDARD', '', true],
  ['PRO', 'STANDARD', 'PREMIUM', false],
  ['PRO', 'ASSURED', '', false],
])('%s, %s, "%s" is offered a manager: %s', (presentTier, tutorType, premiumMembershipType, isOffered) => {
  const currentPackDetails = { isV2SubscriptionPlanTutor: true, premiumMembershipType };
  expect(isOfferedManager({ page: { presentTier, currentPackDetails }, tutorType })).toBe(isOffered);
});

test('only Silver is promised direct calls and a higher score', () => {
  const promised = (presentTier: string) =>
    JSON.stringify(higherTierBenefits({ presentTier, isUnderCallsAndMessagesScheme: true }));
  expect(promised('SILVER')).toMatch(/Direct Calls.*40%/);
  expect(promised('GOLD')).not.toMatch(/Direct Calls|Vel Score/);
});

test.each([
  [10 * 2 ** 30, 10, 100, false],
  [10 * 2 ** 30 + 1, 10, 100, true],
  [0, 0, 0, false],
  [1, 0, 100, true],
])('%i bytes of %i GB fill %i percent', (bytes, allowed, percent, isOverLimit) => {
  expect(usageOf(bytes, allowed)).toMatchObject({ percent, isOverLimit });
});
