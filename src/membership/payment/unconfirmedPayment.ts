import { inBackground, logFailure } from '@/services/log';
import { sessionNumber } from '@/services/session/sessionNumber';
import { type PaidOrder, StorageUtils } from '@/services/storage/StorageUtils';

let held: (PaidOrder & { session: number }) | undefined;

const get = (): PaidOrder | undefined => (held?.session === sessionNumber() ? held : undefined);

const removeStored = () =>
  inBackground(StorageUtils.setUnverifiedPayment(undefined), 'Forgetting the payment');

/**
 * Paid at the gateway, and neither confirmed to the provider nor refused. It outlives its page, and until it
 * is verified a restart and a sign-out too. Home asks for it again, and so does the next press of a pay
 * button, so that nobody pays twice.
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

  hold({ order: { transactionId, razorPayOrderId, payableAmount }, payment }: PaidOrder) {
    const paid = { order: { transactionId, razorPayOrderId, payableAmount }, payment };
    held = { ...paid, session: sessionNumber() };
    inBackground(StorageUtils.setUnverifiedPayment(paid), 'Storing the payment');
  },

  markVerified: removeStored,

  release() {
    held = undefined;
    removeStored();
  },
};
