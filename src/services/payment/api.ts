import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import type { Id } from '../navigation/routes';
import { record, text, type ValueOf } from '../network/fields';
import { accepted, serverReply } from '../network/readReply';
import { requestsOf } from '../network/replies';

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

export const server = requestsOf({
  POST_PAYMENT_VERIFICATION: serverReply,
  PAYMENT_SUCCESSFUL: readPaymentSuccess,
});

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

/** Whether the server knows that money came for an order. For an unpaid one it may answer anything. */
export const isKnownAsPaid = async (id: Id) =>
  Number.parseFloat((await loadPurchase(id)).paidAmount ?? '') > 0;
