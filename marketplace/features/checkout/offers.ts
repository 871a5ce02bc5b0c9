import type { CoinPack } from '@/membership/coin-packs/api';
import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { planDaysLeftOf, standing } from '../../tables';
import type { Account } from '../../world/accounts';
import { withGst } from './bill';
import { buyer, leavePaymentStep } from './buyer';
import {
  advertisedPromotions,
  inOwnCurrency,
  type Product,
  packCoinsOf,
  plainAmount,
  productsOf,
  writtenPrice,
} from './catalogue';
import { openVisit } from './visits';

const SATISFIED_TUTORS = [
  ['Priya Sharma', 'Bengaluru'],
  ['Amit Verma', 'Delhi'],
  ['Neha Kapoor', 'Mumbai'],
  ['Suresh Rao', 'Hyderabad'],
  ['Radhika Sen', 'Kolkata'],
  ['Imran Shaikh', 'Pune'],
] as const;

const isEnrolling = ({ profileStatus }: Account) => ['ENROLLMENT', 'INCOMPLETE'].includes(profileStatus);

/** What the page of coins and partnership plans offers, and the ways round it. */
export const coinOffers: Feature = {
  endpoints: handlers({
    BUY_MORE_COINS: signedIn(({ world, account, params }) => {
      const member = buyer(account);
      const subscriptionPlan = account.tutorType === 'FREE_TUTOR' || isEnrolling(account);
      // Coins are sold only with a running plan.
      const needsPlan =
        !subscriptionPlan && (params.flag('toUpgrade') || planDaysLeftOf(world, account) === 0);
      const listOfPromotions = advertisedPromotions();
      return {
        loadCoinsPage: !needsPlan,
        buyCoinsDetail: (subscriptionPlan ? partnershipPlansFor(account) : packsFor(account)).map((sold) =>
          coinPackOf(account, sold),
        ),
        paymentVisitId: openVisit(world, account).id,
        subscriptionPlan,
        showDiscountPacks: !subscriptionPlan && member.showDiscountPacks,
        isUserPartofNewMonthlyPlans: subscriptionPlan && member.isUserPartofNewMonthlyPlans,
        monthlyAutoPayAbTest: standing(account).monthlyAutoPayAbTest,
        showConversionGuaranteeInfo: member.showConversionGuaranteeInfo,
        showSkipReasonPopup: member.showSkipReasonPopup,
        skipPageStr: subscriptionPlan ? 'PARTNERSHIP_PAGE' : 'COINS_PAGE',
        promotionDetails: { offerCount: listOfPromotions.length, listOfPromotions },
      };
    }),

    GET_SATISFIED_TUTOR_LIST: signedIn(({ world }) => ({
      tutorsList: SATISFIED_TUTORS.map(([name, location], place) => ({
        name,
        location,
        imageUrl: `${world.origin}/assets/app/providerApp/portrait-${place + 1}.png`,
      })),
    })),

    SKIP_BUY_COINS: signedIn(({ world, account }) => ({
      ...leavePaymentStep(world, account),
      tutorType: account.tutorType,
    })),

    SKIP_PAYMENT_REASON: signedIn(({ world, account, params }) => {
      const skipReason = params.text('skipReason');
      const pageType = params.text('pageType');
      if (!skipReason) throw new HttpError(400, 'No reason is given');
      buyer(account).skipReasons.push({ skipReason, pageType, reasonText: params.text('reasonText') });
      // On the page of coins, the step ends with the free plan that may follow.
      return pageType === 'UPGRADE_PAGE' ? leavePaymentStep(world, account) : { success: true };
    }),
  }),
};

function partnershipPlansFor(account: Account) {
  const paid = productsOf(account.isUserPartofNewMonthlyPlans ? 'monthlyPartnership' : 'partnership');
  return isEnrolling(account) ? [...productsOf('free'), ...paid] : paid;
}

const packsFor = (account: Account) =>
  buyer(account).showDiscountPacks
    ? [...productsOf('free'), ...productsOf('discountedCoins')]
    : productsOf('coins');

const coinPackOf = (account: Account, sold: Product): CoinPack => ({
  pricingPlanId: sold.id,
  actualAmount: writtenPrice(inOwnCurrency(account, sold.price)),
  displayAmount: writtenPrice(inOwnCurrency(account, sold.listPrice)),
  amountWithGst: plainAmount(inOwnCurrency(account, withGst(sold.price))),
  displayAmtWithGst: plainAmount(inOwnCurrency(account, withGst(sold.listPrice))),
  maxCoinsAvailable: packCoinsOf(sold),
});
