import { inBackground, logFailure } from '@/services/log';
import { sessionNumber } from '@/services/session/sessionNumber';
import { accountSnapshot, type PaidOrder, StorageUtils } from '@/services/storage/StorageUtils';

let held: (PaidOrder & { session: number }) | undefined;

const get = (): PaidOrder | undefined => (held?.session === sessionNumber() ? held : undefined);

const removeStored = () => inBackground(StorageUtils.removeUnverifiedPayment(), 'Forgetting the payment');

/**
 * Paid at the gateway, and neither confirmed to the provider nor refused. It outlives its page, and until it
 * is verified a restart too: the next press of a pay button takes it up again, so that nobody pays twice.
 */
export const unconfirmedPayment = {
  get,

  /** As `get`, and finds what was paid before the app was last closed. */
  async recall() {
    if (get()) return get();
    const stored = await StorageUtils.getUnverifiedPayment().catch((error) => {
      logFailure('Reading the unverified payment failed', error);
      return undefined;
    });
    // An administrator changes the member without emptying the store.
    if (stored && stored.memberId === accountSnapshot().memberId)
      held = { ...stored, session: sessionNumber() };
    return get();
  },

  hold({ order: { transactionId, razorPayOrderId, payableAmount }, payment }: PaidOrder) {
    const paid = { order: { transactionId, razorPayOrderId, payableAmount }, payment };
    held = { ...paid, session: sessionNumber() };
    const { memberId } = accountSnapshot();
    inBackground(StorageUtils.setUnverifiedPayment({ ...paid, memberId }), 'Storing the payment');
  },

  markVerified: removeStored,

  release() {
    held = undefined;
    removeStored();
  },
};
