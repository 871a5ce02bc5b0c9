import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import type { Id } from '@/services/navigation/routes';
import { amount, flag, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { payOnce } from '@/services/network/payOnce';
import { accepted, replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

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

export type PaymentSuccessReply = ValueOf<typeof readPaymentSuccess>;

const readPaymentSuccess = record({
  nextStep: text,
  tutorType: text,
  paidAmount: text,
  /** Absent for coins. */
  membershipExpiryDate: text,
  newCoinsPurchased: text,
  invoiceLink: text,
  tutorReferralLink: text,
});

const replies = {
  DO_PAYMENT: readPaymentStart,
  POST_PAYMENT_VERIFICATION: serverReply,
  PAYMENT_SUCCESSFUL: readPaymentSuccess,
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    payment: typeof replies;
  }
}

const server = requestsOf<'payment'>(replies);

export type PaymentTerms = {
  featuredPricingPlanId: Id | undefined;
  paymentVisitId: Id | undefined;
  addProfileImprovementProduct?: boolean;
  promoCode?: string;
  fromPage?: string;
  showUrgencyTimer?: true;
};

export const startPayment = (terms: PaymentTerms): Promise<PaymentStartReply> =>
  payOnce(
    `plan ${terms.featuredPricingPlanId}`,
    'Your earlier order is still being placed. Please wait.',
    () => server.get('DO_PAYMENT', { ...terms, paymentMethod: 'RAZORPAY' }),
  );

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

export async function verifyPayment(payment: GatewayPayment) {
  const { razorpay_order_id, razorpay_signature, razorpay_payment_id } = payment;
  const reply = await server.get('POST_PAYMENT_VERIFICATION', {
    razorpay_order_id,
    razorpay_signature,
    razorpay_payment_id,
    subscription_id: payment.razorpay_subscription_id,
  });
  return accepted(reply);
}

export const loadPurchase = (id: Id | undefined) => server.get('PAYMENT_SUCCESSFUL', { id });
