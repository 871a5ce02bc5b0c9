import type { Feature } from '../../core/feature';
import { openOrder, payOrder, standing } from '../../tables';
import { finishStep } from '../sign-up/steps';

const PLAN = { name: 'Premium Membership', coins: 500, days: 365, amount: 4720 };
const PLAN_PAGES = /payment|plan|member|coins|pricing|subscri/i;

/** What stands for buying a plan on the marketplace's web pages. */
export const webPurchase: Feature = {
  pageActions: [
    {
      label: 'Buy a plan',
      isOffered: ({ path }) => PLAN_PAGES.test(path),
      run: ({ world, account }) => {
        const { name: productName, coins, amount } = PLAN;
        const plan = { tier: 'PRO', months: 12 };
        payOrder(world, account, openOrder(world, account, { productName, coins, amount, plan }));
        Object.assign(standing(account), {
          MembershipType: PLAN.name,
          presentTier: plan.tier,
          isPlanExpired: false,
          planDaysLeft: PLAN.days,
          buttonText: null,
        });
        if (account.tutorType === 'FREE_TUTOR') account.tutorType = 'ASPIRING_TUTOR';
        finishStep(world, account, 'PAYMENT_ENROLL');
        return `You have the ${PLAN.name}, with ${PLAN.coins} more coins.`;
      },
    },
  ],
};
