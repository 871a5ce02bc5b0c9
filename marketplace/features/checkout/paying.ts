import { randomBytes } from 'node:crypto';
import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  formatTime,
  type Order,
  openOrder,
  orders,
  payOrder,
  planDaysLeftOf,
  planEndOf,
  standing,
  startPlan,
} from '../../tables';
import { gatewaySignature } from '../../web/gateway';
import { type Account, fullName } from '../../world/accounts';
import type { World } from '../../world/world';
import { ADD_ON, balanceOf, billOfSummary, mayBuyAddOn, runsUrgencyOffer, taxRatesOf, withGst } from './bill';
import { buyer, leavePaymentStep } from './buyer';
import {
  inOwnCurrency,
  type Product,
  packCoinsOf,
  plainAmount,
  productWithId,
  promotionFor,
} from './catalogue';
import { openVisit, visits } from './visits';

/** From the order summary to the paid order. The app names what it wants, and never a price. */
export const paying: Feature = {
  endpoints: handlers({
    ORDER_SUMMARY: signedIn(({ world, account, params }) => {
      const sold = productWithId(params.number('pricingPlanId'));
      const visit = visits.find(world, account, params.number('paymentVisitId')) ?? openVisit(world, account);
      visit.hasSummary = true;
      const { tax1, tax2, amount } = billOfSummary(account, sold, visit);
      const [taxRate1, taxRate2] = taxRatesOf(account);
      const months = sold.plan?.months ?? 0;
      return {
        productPlanName: sold.name,
        productAmount: inOwnCurrency(account, sold.price),
        productPlanValidity: formatTime(account, planEndOf(world, account, months), 'DD MMM, YYYY'),
        totalCoins: packCoinsOf(sold),
        adCredits: sold.adCredits,
        validityStr: months > 0 ? `${months} ${months === 1 ? 'month' : 'months'}` : undefined,
        availableBalance: balanceOf(account),
        subTotalAmount: inOwnCurrency(account, sold.price),
        taxRate1,
        taxRate2,
        taxAmount1: tax1,
        taxAmount2: tax2,
        finalAmount: inOwnCurrency(account, amount),
        showTimer: buyer(account).showTimer,
        timerStartTime: new Date(visit.startedAt).toISOString(),
        numberOfDaysLeftOfTierPlan: planDaysLeftOf(world, account),
        profileImprovementsDetails: { showProfileImprovementsAddOns: mayBuyAddOn(world, account), ...ADD_ON },
        paymentVisitId: visit.id,
      };
    }),

    APPLY_PROMO_CODE: signedIn(({ account, params }) => {
      const { promotion, refusal } = promotionFor(
        params.text('promoCode'),
        productWithId(params.number('pricingPlanId')),
      );
      if (!promotion) return { success: false, message: refusal };
      const { amountOff, coins, months } = promotion;
      return {
        success: true,
        promotionType: coins ? 'CoinsOffer' : months ? 'FreeMonth' : 'Regular',
        promotionAmount: amountOff && inOwnCurrency(account, amountOff),
        totalCoins: coins,
        freeMonths: months,
      };
    }),

    DO_PAYMENT: signedIn((call) => {
      const { world, account } = call;
      const { order, refusal } = placeOrder(call);
      if (!order) return { success: false, message: refusal };
      if (order.amount === 0) settle(world, account, order);
      if (order.paidAt !== null) return { skipPaymentGateway: true, transactionId: order.id };
      const isSubscription = order.gatewayId?.startsWith('sub_');
      return {
        skipPaymentGateway: false,
        transactionId: order.id,
        razorPayOrderId: isSubscription ? '' : order.gatewayId,
        subscriptionId: isSubscription ? order.gatewayId : undefined,
        userName: fullName(account),
        emailId: account.email,
        contactNumber: account.mobileNumber,
        payableAmount: Math.round(order.amount * 100),
        paymentDescription: order.productName,
      };
    }),

    POST_PAYMENT_VERIFICATION: signedIn(({ world, account, params }) => {
      const paid = {
        orderId: params.text('razorpay_order_id'),
        subscriptionId: params.text('subscription_id'),
      };
      const isSigned =
        params.text('razorpay_signature') === gatewaySignature(params.text('razorpay_payment_id'), paid);
      // Only the id that the signature covers may name the order.
      const signedId = paid.subscriptionId || paid.orderId;
      const order = orders.of(world, account).find(({ gatewayId }) => gatewayId === signedId);
      if (!isSigned || !order) return { success: false };
      settle(world, account, order);
      return { success: true };
    }),

    PAYMENT_SUCCESSFUL: signedIn(({ world, account, params }) => {
      const order = orders.own(world, account, params.number('id'));
      if (order.paidAt === null) throw new HttpError(404, 'The order is not paid');
      const endsOn = formatTime(account, planEndOf(world, account), 'YYYY-MM-DD[T]00:00:00');
      return {
        nextStep: account.nextStep,
        tutorType: account.tutorType,
        paidAmount: plainAmount(inOwnCurrency(account, order.amount)),
        membershipExpiryDate: order.plan ? endsOn : undefined,
        newCoinsPurchased: String(order.coins),
        invoiceLink: `${world.origin}/invoices/${order.id}`,
        tutorReferralLink: `${world.origin}/refer/${account.memberId}`,
      };
    }),
  }),
};

function placeOrder({ world, account, params }: MemberCall): { order?: Order; refusal?: string } {
  const sold = productWithId(params.number('featuredPricingPlanId'));
  const visit = visits.own(world, account, params.number('paymentVisitId'));
  const code = params.text('promoCode');
  const { promotion, refusal } = code ? promotionFor(code, sold) : {};
  if (refusal) return { refusal };
  const hasAddOn = params.flag('addProfileImprovementProduct');
  if (hasAddOn && !mayBuyAddOn(world, account)) return { refusal: 'The add-on is not on offer.' };
  const hasUrgencyOffer = params.flag('showUrgencyTimer');
  if (hasUrgencyOffer && !runsUrgencyOffer(account, visit)) return { refusal: 'The offer has ended.' };

  const { amountOff = 0, coins = 0, months = 0 } = promotion ?? {};
  const { amount, balanceSpent } = visit.hasSummary
    ? billOfSummary(account, sold, visit, { hasAddOn, amountOff, hasUrgencyOffer })
    : { amount: withGst(sold.price - amountOff), balanceSpent: 0 };
  const renews =
    !visit.hasSummary && sold.kind === 'monthlyPartnership' && standing(account).monthlyAutoPayAbTest;
  const order = openOrder(world, account, {
    productName: nameOf(sold),
    productId: sold.id,
    gatewayId: `${renews ? 'sub' : 'order'}_${randomBytes(7).toString('hex')}`,
    coins: (visit.hasSummary ? packCoinsOf(sold) : sold.coins) + coins,
    plan: sold.plan && { tier: sold.plan.tier, months: sold.plan.months + months },
    amount,
    balanceSpent,
    promoCode: promotion?.code ?? null,
    hasAddOn,
  });
  return { order };
}

function nameOf({ kind, name, plan }: Product) {
  if (kind === 'higherTier') return `Upgrade to ${name}`;
  return kind === 'package' ? `${name} membership, ${plan?.months} months` : name;
}

/** However often it is called, an order is credited once. */
function settle(world: World, account: Account, order: Order) {
  if (!payOrder(world, account, order)) return;
  const member = buyer(account);
  member.accountBalance = Math.max(member.accountBalance - order.balanceSpent, 0);
  member.adCreditsBalance += order.productId ? productWithId(order.productId).adCredits : 0;
  if (order.plan) {
    startPlan(world, account, order.plan.tier, order.plan.months);
    if (account.tutorType === 'FREE_TUTOR') account.tutorType = 'ASPIRING_TUTOR';
  } else if (!account.presentTier) account.tutorType = 'FREE_TUTOR';
  leavePaymentStep(world, account);
}
