import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import { amount, number, record, text, type ValueOf } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { readFeeProposal } from './FeeProposal';
import type { requestOf } from './feeForm';

export type FeeCalculation = ValueOf<typeof readCalculation>;
export type Confirmation = ValueOf<typeof readConfirmation>;

/** Who is asked to pay. An enquiry has no attendee before its first demo or request. */
export type Payer = { attendeeId: Id | undefined; enquiryId: Id | undefined };

const readCalculation = record({
  /** The platform's charges on the amount. */
  feeToCollected: amount,
  /** What the student has paid this provider before. */
  totalFeeCollected: amount,
  flatFee: amount,
  /** The flat fee covers payments up to this amount. */
  flatFeeAmount: amount,
  /** The part on which the percentage is charged. */
  feeCollectedAmount: amount,
  processingPercentage: number,
});

const readConfirmation = record({
  studentName: text,
  topicName: text,
  installmentString: text,
  classString: text,
  shortUrl: text,
});

export const server = requestsOf({
  FETCH_PREVIOUS_PROPOSAL: readFeeProposal,
  GET_BRVL_FEE: readCalculation,
  SAVE_REQUEST_PAYMENT: replyWith({ result: readConfirmation }),
  SEND_REQUEST_PAYMENT_REMINDER: serverReply,
});

export const loadFeeProposal = ({ attendeeId, enquiryId }: Payer) =>
  server.get('FETCH_PREVIOUS_PROPOSAL', {
    attendee: attendeeId,
    ...(enquiryId !== undefined && { enquiryId }),
  });

export const loadCharges = (payer: Payer, amount: number, options?: { timeout: number }) =>
  server.post('GET_BRVL_FEE', { ...payer, amount }, options);

/** With a `proposal`, that request is changed. */
export async function savePaymentDetails(
  payer: Payer,
  request: ReturnType<typeof requestOf>,
  proposal: Id | undefined,
) {
  const reply = doneIfAccepted(await server.post('SAVE_REQUEST_PAYMENT', { ...request, ...payer, proposal }));
  return reply.result ?? {};
}

export const sendPaymentReminder = async (proposalId: Id | undefined) =>
  doneIfAccepted(await server.get('SEND_REQUEST_PAYMENT_REMINDER', { proposalId }));
