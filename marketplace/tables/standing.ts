import { type Account, defineAccountFields } from '../world/accounts';

export const FEW_COINS = 50;

export const standing = defineAccountFields(
  {
    planDaysLeft: 140,
    referralMaxAmount: 500,
    presentTier: 'STARTER',
    monthlyAutoPayAbTest: false,
    isAutoPayCancel: false,
    isCertified: false,
    memberVelscore: 62,
    isMemberVelscoreUp: true,
  },
  {
    newhome: { presentTier: 'PRO', isCertified: true, memberVelscore: 88 },
    institute: { presentTier: 'PRO' },
    gold: { presentTier: 'GOLD' },
    autopay: { monthlyAutoPayAbTest: true, planDaysLeft: 18 },
    free: { memberVelscore: 24, isMemberVelscoreUp: false },
  },
);

/** The months are added to the days that are left. */
export function startPlan(account: Account, tier: string, months: number) {
  const member = standing(account);
  const name = tier === 'GOLD' ? 'Premium' : tier[0] + tier.slice(1).toLowerCase();
  Object.assign(member, {
    planDaysLeft: planDaysLeftOf(account) + Math.round((months * 365) / 12),
    MembershipType: `${name} Membership`,
    presentTier: tier,
    isAutoPayCancel: false,
    isPlanExpired: false,
    buttonText: null,
  });
}

export const planDaysLeftOf = (account: Account) =>
  account.MembershipType && !account.isPlanExpired ? standing(account).planDaysLeft : 0;

export const isExpiring = (account: Account) => planDaysLeftOf(account) < 30;

export const branchTopicIdOf = (account: Account) => account.memberId + 50_000;

export const presentTierOf = (account: Account) =>
  account.MembershipType ? standing(account).presentTier : undefined;

export const tierOf = (account: Account) => presentTierOf(account) ?? 'UPGRADE';

export function planButtonText({ buttonText, MembershipType, isPlanExpired, coins }: Account): string {
  if (buttonText !== null) return buttonText;
  if (MembershipType === null) return 'UPGRADE';
  if (isPlanExpired) return 'RENEW';
  return coins < FEW_COINS ? 'BUY COINS' : 'MY PLAN';
}
