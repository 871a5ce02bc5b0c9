import { inBackground, logFailure } from '@/services/log';
import type { Id } from '@/services/navigation/routes';
import { sessionNumber } from '@/services/session/sessionNumber';
import { type PaidOrder, StorageUtils } from '@/services/storage/StorageUtils';

let held: (PaidOrder & { session: number }) | undefined;

const get = (): PaidOrder | undefined => (held?.session === sessionNumber() ? held : undefined);

const isHeld = (transactionId: Id) => get()?.order.transactionId === transactionId;

/** Nothing of the payer is kept. */
const kept = ({
  order: { transactionId, razorPayOrderId, payableAmount },
  payment,
}: PaidOrder): PaidOrder => ({
  order: { transactionId, razorPayOrderId, payableAmount },
  payment,
});

const removeStored = () =>
  inBackground(StorageUtils.setUnverifiedPayment(undefined), 'Forgetting the payment');

/**
 * Paid at the gateway, and neither confirmed to the provider nor refused. It outlives its page, and until it
 * is verified a restart and a sign-out too. Home asks for it again, and so does the next press of a pay
 * button, so that nobody pays twice.
 *
 * An answer can come so late that the next payment is held by then. It settles only the one that it is about.
 */
export const unconfirmedPayment = {
  get,

  /** As `get`, and finds what was paid before the app was last closed or signed out of. */
  async recall() {
    if (get()) return get();
    const stored = await StorageUtils.getUnverifiedPayment().catch((error) => {
      logFailure('Reading the unverified payment failed', error);
      return undefined;
    });
    if (stored) held = { ...stored, session: sessionNumber() };
    return get();
  },

  hold(paid: PaidOrder) {
    held = { ...kept(paid), session: sessionNumber() };
    inBackground(StorageUtils.setUnverifiedPayment(kept(paid)), 'Storing the payment');
  },

  /** For a payer whose session ended under the gateway's sheet, until they sign in again. */
  keepFor(memberId: string | undefined, paid: PaidOrder) {
    inBackground(StorageUtils.setUnverifiedPayment(kept(paid), memberId), 'Storing the payment');
  },

  markVerified(transactionId: Id) {
    if (isHeld(transactionId)) removeStored();
  },

  /** Returns whether it was still held, and so whether its provider has yet to hear of it. */
  release(transactionId: Id) {
    if (!isHeld(transactionId)) return false;
    held = undefined;
    removeStored();
    return true;
  },
};
