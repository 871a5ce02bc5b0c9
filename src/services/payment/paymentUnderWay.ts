import { Watched } from '@/platform/common/signal';
import type { CheckoutResult } from '@/platform/outside/paymentSheet';
import { logFailure } from '../log';
import type { RouteParams } from '../navigation/routes';
import { failureText } from '../network/RequestError';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { onSessionChange, sessionNumber } from '../session/sessionNumber';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { accountSnapshot, type StartedPayment, StorageUtils } from '../storage/StorageUtils';
import { verifyPayment } from './api';
import { mayBePaid, openSheetFor } from './gatewaySheet';
import { isGatewayPageOpen, tellPurchase } from './purchase';

// One payment at a time, from its order until the provider was told how it ended. It is stored before the
// gateway's sheet opens, because the phone may end the app behind a payment app. The pages only watch.

export type GatewayOrder = RouteParams['PaymentGatewayHandlerPage'];

type State =
  | { stage: 'none' }
  | (StartedPayment & {
      /** Not paid, as far as the app knows; or paid, and the server's word is awaited, missing, "no" or "yes". */
      stage: 'ordered' | 'asking' | 'unanswered' | 'refused' | 'confirmed';
      reason?: string;
    });

export const paymentUnderWay = new Watched<State>({ stage: 'none' });
onSessionChange(() => paymentUnderWay.replace({ stage: 'none' }));

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

/** The payment that still counts, also if it was made before the app was last closed or signed out of. */
async function recall(): Promise<StartedPayment | undefined> {
  const state = paymentUnderWay.getState();
  if (state.stage === 'confirmed' || state.stage === 'refused') return undefined;
  if (state.stage !== 'none') return state;

  const session = sessionNumber();
  const stored = await StorageUtils.getUnverifiedPayment().catch((error) => {
    logFailure('Reading the payment under way failed', error);
    return undefined;
  });
  if (!stored || session !== sessionNumber()) return undefined;
  paymentUnderWay.replace({ ...stored, stage: stored.payment ? 'unanswered' : 'ordered' });
  return stored;
}

/** Whoever is signed in now. An answer that comes after they have left is stored for them, and shown to nobody. */
function payerNow() {
  const session = sessionNumber();
  const { memberId } = accountSnapshot();
  const isHere = () => session === sessionNumber();
  return {
    isHere,
    keep: (started: StartedPayment | undefined) =>
      StorageUtils.setUnverifiedPayment(started, memberId).catch((error) =>
        logFailure('Storing the payment under way failed', error),
      ),
    show(state: State) {
      if (isHere()) paymentUnderWay.replace(state);
    },
  };
}

/** The order that paying for `purchase` must lead back to, so that nothing is paid twice. */
export async function earlierOrderFor(purchase: string): Promise<GatewayOrder | undefined> {
  const earlier = await recall();
  return earlier && (earlier.payment || earlier.order.purchase === purchase) ? earlier.order : undefined;
}

/** Opens the gateway's sheet for the order, unless it is paid already, and has the payment confirmed. */
export async function takePayment(details: GatewayOrder): Promise<CheckoutResult | undefined> {
  const earlier = await recall();
  const isAgain = earlier?.order.transactionId === details.transactionId;
  if (isAgain && earlier.payment) return void confirmPayment();

  // Nothing of the payer is stored.
  const { userName, emailId, contactNumber, ...order } = details;
  const payer = payerNow();
  await payer.keep({ order });
  payer.show({ stage: 'ordered', order });

  const result = await openSheetFor(details);
  if (result.outcome === 'paid') {
    const { payment } = result;
    await payer.keep({ order, payment });
    payer.show({ stage: 'unanswered', order, payment });
    return void confirmPayment();
  }
  if (!mayBePaid(result, isAgain)) {
    await payer.keep(undefined);
    payer.show({ stage: 'none' });
  }
  return payer.isHere() ? result : undefined;
}

/** Asks the server whether it knows of what was paid, if anything was. Never rejects. */
export const finishPayment = async () => void ((await recall())?.payment && (await confirmPayment()));

export const confirmPayment = shareWhileUnderWay(async () => {
  const state = paymentUnderWay.getState();
  if (state.stage === 'none' || !state.payment) return;
  const { order, payment } = state;
  const started = { order, payment };
  const payer = payerNow();
  payer.show({ ...started, stage: 'asking' });
  try {
    // At each try: a refusal lets it go, and the next try may get no answer.
    await payer.keep(started);
    const isVerified = await verifyPayment(payment);
    await payer.keep(undefined);
    if (!payer.isHere()) return;
    payer.show({ ...started, stage: isVerified ? 'confirmed' : 'refused' });
    if (isVerified) tellPurchase(order.transactionId);
    else if (!isGatewayPageOpen(order.transactionId))
      showSnackBarMessage('negetive', `${NOT_VERIFIED} ${whereToAsk(started)}`);
  } catch (error) {
    logFailure('Verifying the payment failed', error);
    payer.show({ ...started, stage: 'unanswered', reason: failureText(error) });
  }
});

/** What the provider tells support. */
export const whereToAsk = ({ payment, order }: StartedPayment) =>
  `Please write to ${settings.BILLING_EMAIL} and name the payment ${payment?.razorpay_payment_id ?? order.razorPayOrderId}.`;

/** For a provider who does not want to wait for the server any longer. */
export function giveUpPayment() {
  const payer = payerNow();
  payer.show({ stage: 'none' });
  void payer.keep(undefined);
}
