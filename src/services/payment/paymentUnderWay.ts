import { Watched } from '@/platform/common/signal';
import type { CheckoutResult } from '@/platform/outside/paymentSheet';
import { logFailure } from '../log';
import type { Id, RouteParams } from '../navigation/routes';
import { failureText } from '../network/RequestError';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { onSessionChange, sessionNumber } from '../session/sessionNumber';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { accountSnapshot, type StartedPayment, StorageUtils } from '../storage/StorageUtils';
import { verifyPayment } from './api';
import { openSheetFor } from './gatewaySheet';
import { isGatewayPageOpen, tellPurchase } from './purchase';

// One payment at a time, from its order until the provider was told how it ended. It is stored before the
// gateway's sheet opens, because the phone may end the app behind a payment app. The pages only watch.

export type GatewayOrder = RouteParams['PaymentGatewayHandlerPage'];

type State =
  | { stage: 'none' }
  | { stage: 'confirmed'; transactionId: Id }
  /** Ordered, and as far as the app knows not paid. */
  | { stage: 'ordered'; payment: StartedPayment }
  /** Paid at the gateway. Whether the server knows is being asked, was not answered, or was denied. */
  | { stage: 'asking' | 'unanswered' | 'refused'; payment: StartedPayment; reason?: string };

export const paymentUnderWay = new Watched<State>({ stage: 'none' });
onSessionChange(() => paymentUnderWay.replace({ stage: 'none' }));

/** The gateway's codes for a sheet that was cancelled, and for one that could not open. */
const ENDS: unknown[] = [0, 3];

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

/** What the provider tells support. */
export const paymentNumberOf = ({ payment, order }: StartedPayment) =>
  payment?.razorpay_payment_id ?? order.razorPayOrderId;

/** The payment that still counts, also if it was made before the app was last closed or signed out of. */
async function recall(): Promise<StartedPayment | undefined> {
  const state = paymentUnderWay.getState();
  if (state.stage !== 'none')
    return 'payment' in state && state.stage !== 'refused' ? state.payment : undefined;
  const session = sessionNumber();
  const payment = await StorageUtils.getUnverifiedPayment().catch((error) => {
    logFailure('Reading the payment under way failed', error);
    return undefined;
  });
  if (!payment || session !== sessionNumber()) return undefined;
  paymentUnderWay.replace({ stage: payment.payment ? 'unanswered' : 'ordered', payment });
  return payment;
}

/** Stores it for its payer, who may have signed out meanwhile. */
const keep = (payment: StartedPayment | undefined, memberId?: string) =>
  StorageUtils.setUnverifiedPayment(payment, memberId).catch((error) =>
    logFailure('Storing the payment under way failed', error),
  );

/** The order that paying for `purchase` must lead back to, so that nothing is paid twice. */
export async function earlierOrderFor(purchase: string): Promise<GatewayOrder | undefined> {
  const earlier = await recall();
  return earlier && (earlier.payment || earlier.order.purchase === purchase) ? earlier.order : undefined;
}

/** Opens the gateway's sheet for the order, unless it is paid already, and has the payment confirmed. */
export async function takePayment(order: GatewayOrder): Promise<CheckoutResult | undefined> {
  const earlier = await recall();
  const isAgain = earlier?.order.transactionId === order.transactionId;
  if (isAgain && earlier.payment) return void confirmPayment();

  const session = sessionNumber();
  const { memberId } = accountSnapshot();
  // Nothing of the payer is stored.
  const { userName, emailId, contactNumber, ...ordered } = order;
  await keep({ order: ordered }, memberId);
  paymentUnderWay.replace({ stage: 'ordered', payment: { order: ordered } });

  const result = await openSheetFor(order);
  const isCurrent = session === sessionNumber();
  if (result.outcome === 'paid') {
    const payment = { order: ordered, payment: result.payment };
    // Of a session that has ended under the sheet: it is confirmed at the payer's next sign-in.
    await keep(payment, memberId);
    if (isCurrent) {
      paymentUnderWay.replace({ stage: 'unanswered', payment });
      void confirmPayment();
    }
    return undefined;
  }
  // Without a clear end it may be paid all the same, and the next press opens this very order once more.
  if (isAgain || result.outcome === 'wallet' || ENDS.includes(result.code)) {
    await keep(undefined, memberId);
    if (isCurrent) paymentUnderWay.replace({ stage: 'none' });
  }
  return isCurrent ? result : undefined;
}

/** Asks the server whether it knows of what was paid, if anything was. Never rejects. */
export const finishPayment = async () => void ((await recall())?.payment && (await confirmPayment()));

export const confirmPayment = shareWhileUnderWay(async () => {
  const state = paymentUnderWay.getState();
  if (!('payment' in state) || !state.payment.payment) return;
  const { payment } = state;
  const session = sessionNumber();
  paymentUnderWay.replace({ stage: 'asking', payment });
  try {
    // At each try: a refusal lets it go, and the next try may get no answer.
    await keep(payment);
    const isVerified = await verifyPayment(state.payment.payment);
    await keep(undefined);
    if (session !== sessionNumber()) return;
    paymentUnderWay.replace(
      isVerified
        ? { stage: 'confirmed', transactionId: payment.order.transactionId }
        : { stage: 'refused', payment },
    );
    if (isVerified) tellPurchase(payment.order.transactionId);
    else if (!isGatewayPageOpen(payment.order.transactionId)) {
      showSnackBarMessage('negetive', `${NOT_VERIFIED} ${whereToAsk(payment)}`);
    }
  } catch (error) {
    logFailure('Verifying the payment failed', error);
    if (session === sessionNumber())
      paymentUnderWay.replace({ stage: 'unanswered', payment, reason: failureText(error) });
  }
});

export const whereToAsk = (payment: StartedPayment) =>
  `Please write to ${settings.BILLING_EMAIL} and name the payment ${paymentNumberOf(payment)}.`;

/** For a provider who does not want to wait for the server any longer. */
export function giveUpPayment() {
  paymentUnderWay.replace({ stage: 'none' });
  void keep(undefined);
}
