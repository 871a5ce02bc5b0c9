import type { Feature } from '../../core/feature';
import { openOrder, payOrder, planNameOf, startPlan } from '../../tables';
import { finishStep } from '../sign-up/steps';

const PLAN = { tier: 'PRO', months: 12 };
const COINS = 500;
const PLAN_PAGES = /payment|plan|member|coins|pricing|subscri/i;

/** What stands for buying a plan on the marketplace's web pages. */
export const webPurchase: Feature = {
  pageActions: [
    {
      label: 'Buy a plan',
      isOffered: ({ path }) => PLAN_PAGES.test(path),
      run: ({ world, account }) => {
        const order = { productName: 'Pro Membership', coins: COINS, amount: 4720, plan: PLAN };
        payOrder(world, account, openOrder(world, account, order));
        startPlan(world, account, PLAN.tier, PLAN.months);
        if (account.tutorType === 'FREE_TUTOR') account.tutorType = 'ASPIRING_TUTOR';
        finishStep(world, account, 'PAYMENT_ENROLL');
        return `You have the ${planNameOf(account)}, with ${COINS} more coins.`;
      },
    },
  ],
};
