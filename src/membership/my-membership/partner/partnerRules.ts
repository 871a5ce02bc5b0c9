import { MEMBERSHIP_TYPE, TUTOR_TYPE } from '@/services/account/constants';
import { accountText, secondsUntil } from '@/services/dates/accountClock';
import type { MembershipPage } from '../api';

export type Partner = { page: MembershipPage; tutorType: string };

const ENDING_SOON_SECONDS = 30 * 86_400;
const YEAR = 365;

export const writtenDay = (date: string | undefined) => accountText(date, 'DD MMM, YYYY');

export const hasSubscription = ({ presentTier = '' }: MembershipPage) =>
  ['STARTER', 'PRO', 'BUSINESS'].includes(presentTier);

export const isEndingSoon = ({ MembershipEndOn }: MembershipPage) =>
  (secondsUntil(MembershipEndOn) ?? ENDING_SOON_SECONDS) < ENDING_SOON_SECONDS;

export const isStarterWithdrawn = (page: MembershipPage) =>
  page.memberDisableStarterPlan === true && page.MembershipType === 'Starter Membership';

export const partnerTypeOf = ({ currentPackDetails }: MembershipPage) =>
  currentPackDetails?.premiumMembershipType || MEMBERSHIP_TYPE.BASIC;

export function streakFeeText({ currentPackDetails, streakDays = 0 }: MembershipPage) {
  const fee = currentPackDetails?.currentPackInfo?.processingPercentage;
  if (fee === undefined) return undefined;
  const present = `You currently pay ${fee}% transaction fees.`;
  if (fee === 0 || fee === 1) return present;
  const unbroken = (days: number) =>
    `you have been a premium member for more than ${days} days without any gap.`;
  if (streakDays > 2 * YEAR) return `${present} This will remain as ${fee}% as ${unbroken(2 * YEAR)}`;
  // 16.1 - 1 is not 15.1 in binary.
  const nextFee = Number((fee - 1).toFixed(2));
  return `${present} This will reduce to ${nextFee}% after ${unbroken(streakDays > YEAR ? 2 * YEAR : YEAR)}`;
}

export function feeLevelText(page: MembershipPage) {
  if (page.isV1toV2Migrated) {
    return page.processingPercentage === undefined ? '' : `${page.processingPercentage}% Transaction fee`;
  }
  const { type, processingPercentage: fee } = page.currentPackDetails?.currentPackInfo ?? {};
  const { isUserPartOfRolloutTest, streakDays = 0 } = page;
  const streak = isUserPartOfRolloutTest && streakDays > YEAR && `+ ${streakDays} day streaks`;
  return [type, streak, fee !== undefined && `(${fee}% Transaction fee)`].filter(Boolean).join(' ');
}

export function nextFeeLevel({ currentPackDetails }: MembershipPage) {
  const { currentPackInfo, allPackDetails: [highest, second] = [] } = currentPackDetails ?? {};
  if (currentPackInfo?.type === 'Level 1') return second && { ...second, unit: 'hours of Classes' };
  return currentPackInfo?.type === 'Level 2'
    ? highest && { ...highest, unit: 'hours of classes' }
    : undefined;
}

export function isOfferedManager({ page, tutorType }: Partner) {
  const isBasicPartner =
    page.currentPackDetails?.isV2SubscriptionPlanTutor === true &&
    tutorType === TUTOR_TYPE.TUTOR_PARTNER &&
    partnerTypeOf(page) !== MEMBERSHIP_TYPE.PREMIUM;
  return isBasicPartner || !page.presentTier || page.presentTier === 'STARTER';
}
