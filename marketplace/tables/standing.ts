import { type Account, defineAccountFields } from '../world/accounts';
import { DAY } from '../world/clock';
import { defineTable, type World } from '../world/world';

export const FEW_COINS = 50;

export const standing = defineAccountFields(
  {
    /** When it ends or has ended. */
    planEndsAt: 0,
    referralMaxAmount: 500,
    monthlyAutoPayAbTest: false,
    isAutoPayCancel: false,
    isCertified: false,
    memberVelscore: 62,
    isMemberVelscoreUp: true,
  },
  {
    newhome: { isCertified: true, memberVelscore: 88 },
    autopay: { monthlyAutoPayAbTest: true },
    free: { memberVelscore: 24, isMemberVelscoreUp: false },
  },
);

// Plans that were bought before the world's first day.
defineTable((world) => {
  for (const account of world.accounts.all) {
    standing(account).planEndsAt = world.clock.now() + (account.name === 'autopay' ? 18 : 140) * DAY;
  }
});

/** The months are added to the days that are left. */
export function startPlan(world: World, account: Account, tier: string, months: number) {
  Object.assign(standing(account), {
    planEndsAt: planEndOf(world, account, months),
    presentTier: tier,
    isAutoPayCancel: false,
    buttonText: null,
  });
}

export function planEndOf(world: World, account: Account, addedMonths = 0) {
  const { presentTier, planEndsAt } = standing(account);
  const now = world.clock.now();
  return Math.max(presentTier ? planEndsAt : 0, now) + Math.round((addedMonths * 365) / 12) * DAY;
}

export const planDaysLeftOf = (world: World, account: Account) =>
  Math.ceil((planEndOf(world, account) - world.clock.now()) / DAY);

export const hasPlanEnded = (world: World, account: Account) =>
  account.presentTier !== null && planDaysLeftOf(world, account) === 0;

export const isExpiring = (world: World, account: Account) => planDaysLeftOf(world, account) < 30;

/** "Pro Membership". */
export const planNameOf = ({ presentTier }: Account) =>
  presentTier && `${presentTier[0]}${presentTier.slice(1).toLowerCase()} Membership`;

export const branchTopicIdOf = (account: Account) => account.memberId + 50_000;

export function planButtonText(world: World, account: Account): string {
  if (account.buttonText !== null) return account.buttonText;
  if (account.presentTier === null) return 'UPGRADE';
  if (hasPlanEnded(world, account)) return 'RENEW';
  return account.coins < FEW_COINS ? 'BUY COINS' : 'MY PLAN';
}
