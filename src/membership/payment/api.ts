import type { Id } from '@/services/navigation/routes';
import { amount, flag, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { payOnce } from '@/services/network/payOnce';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { beginErrand, endErrand } from '@/services/storage/errands';

type PaymentStartReply = ValueOf<typeof readPaymentStart>;

const readPaymentStart = replyWith({
  /** Nothing was due, and the purchase is complete. */
  skipPaymentGateway: flag,
  transactionId: textOrNumber,
  razorPayOrderId: text,
  subscriptionId: text,
  userName: text,
  emailId: text,
  contactNumber: text,
  /** In the gateway's unit. */
  payableAmount: amount,
  paymentDescription: text,
});

export const server = requestsOf({
  DO_PAYMENT: readPaymentStart,
});

export type PaymentTerms = {
  featuredPricingPlanId: Id | undefined;
  paymentVisitId: Id | undefined;
  addProfileImprovementProduct?: boolean;
  promoCode?: string;
  fromPage?: string;
  showUrgencyTimer?: true;
};

/**
 * `balance` is the account's, if it pays the order alone. It is kept until the answer comes, through restarts too: one
 * that is lower at the next order may have paid this one.
 */
export const startPayment = (terms: PaymentTerms, balance = 0): Promise<PaymentStartReply> =>
  payOnce(`plan ${terms.featuredPricingPlanId}`, 'Your earlier order is still being placed.', async () => {
    await beginErrand('balanceOrder', balance);
    const reply = await server.get('DO_PAYMENT', { ...terms, paymentMethod: 'RAZORPAY' });
    await endErrand('balanceOrder');
    return reply;
  });
