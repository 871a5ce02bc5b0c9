import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import type { Id } from '../navigation/routes';
import { record, text, type ValueOf } from '../network/fields';
import { accepted, serverReply } from '../network/readReply';
import { requestsOf } from '../network/replies';
import type { OpenOrder } from '../storage/StorageUtils';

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

export const loadPurchase = (id: Id | undefined) => server.get('PAYMENT_SUCCESSFUL', { id });

/** A refusal, 403 too, is about the payment, and no reason to sign the provider out. */
const REFUSABLE = { keepsSession: true };

/** Whether the server knows that money came for an order, by the gateway's proof or by its own receipt. */
export async function isKnownAsPaid({ transactionId: id, payment }: OpenOrder) {
  // A proof that was taken before, with only the answer lost, may be refused in any way.
  const isVerified = payment && (await verifyPayment(payment).catch(() => false));
  if (isVerified) return true;
  // So may the receipt of an order that nobody has paid.
  const { paidAmount = '' } = await server.get('PAYMENT_SUCCESSFUL', { id }, REFUSABLE);
  return Number.parseFloat(paidAmount) > 0;
}

async function verifyPayment(payment: GatewayPayment) {
  const { razorpay_order_id, razorpay_signature, razorpay_payment_id } = payment;
  const proof = {
    razorpay_order_id,
    razorpay_signature,
    razorpay_payment_id,
    subscription_id: payment.razorpay_subscription_id,
  };
  return accepted(await server.get('POST_PAYMENT_VERIFICATION', proof, REFUSABLE));
}
