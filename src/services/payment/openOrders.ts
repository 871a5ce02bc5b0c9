import { useWatched, Watched } from '@/platform/common/signal';
import { useAccount } from '../account/storedAccount';
import { clock } from '../clock';
import { logFailure } from '../log';
import type { Id } from '../navigation/routes';
import { RequestError } from '../network/RequestError';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { accountSnapshot, type OpenOrder, StorageUtils } from '../storage/StorageUtils';
import { isKnownAsPaid, verifyPayment } from './api';
import { type GatewayParams, NO_NETWORK, openSheetFor, sheetFailureText } from './gatewaySheet';
import { isPaymentPageInFront, tellPurchase } from './purchase';

// Why nothing is paid twice: each press on a pay button places a new order, and the gateway's sheet opens only once
// for an order. From then on the order is open, through restarts and sign-outs, until the sheet says that nothing
// was paid, the server says what came of it, or the provider says "I have not paid". The server is asked at every
// start, and whoever wants to buy is told of an open order first.

const open = new Watched<{ orders: OpenOrder[] }>({ orders: [] });
let reading: Promise<void> | undefined;

const ownOrders = ({ memberId } = accountSnapshot()) =>
  open.getState().orders.filter((order) => order.memberId === memberId);

async function loadOpenOrders() {
  reading ??= StorageUtils.getOpenOrders().then(
    (orders = []) => open.replace({ orders }),
    (error) => logFailure('Reading the open orders failed', error),
  );
  await reading;
  return ownOrders();
}

export function useOpenOrders() {
  useWatched(open);
  return ownOrders(useAccount());
}

async function keep(order: OpenOrder, isOpen = true) {
  const others = open.getState().orders.filter(({ transactionId }) => transactionId !== order.transactionId);
  const orders = isOpen ? [...others, order] : others;
  open.replace({ orders });
  await StorageUtils.setOpenOrders(orders).catch((error) =>
    logFailure('Storing the open orders failed', error),
  );
}

export const forget = (order: OpenOrder) => keep(order, false);

/** What the provider must be told of before they buy anything else. */
export const orderInTheWay = async () => (await loadOpenOrders()).find(({ standing }) => !standing);

/** For a provider who buys all the same. What the gateway calls paid is still verified. */
export const setAside = (order: OpenOrder) =>
  order.payment ? keep({ ...order, standing: 'setAside' }) : forget(order);

/** At every start, and whenever home comes to the front. Never rejects. */
export async function settleOpenOrders() {
  const orders = (await loadOpenOrders()).filter(({ standing }) => standing !== 'refused');
  await Promise.all(
    orders.map((order) => settle(order).catch((error) => logFailure('An order stays open', error))),
  );
}

/** Asks the server what came of an order, and tells the provider. True if it is paid; rejects without an answer. */
const settle = shareWhileUnderWay(async (order: OpenOrder) => {
  const { transactionId, payment, memberId, standing } = order;
  if (memberId !== accountSnapshot().memberId) throw new RequestError('sessionEnded', 'The payer has left');
  // The new answer may be lost, so a refusal counts no longer.
  if (standing === 'refused') await keep({ ...order, standing: undefined });
  const isPaid = await (payment ? verifyPayment(payment) : isKnownAsPaid(transactionId));
  if (isPaid) {
    await forget(order);
    tellPurchase(transactionId);
  } else if (payment) {
    await keep({ ...order, standing: 'refused' });
    if (!isPaymentPageInFront(transactionId))
      showSnackBarMessage('negetive', `${NOT_VERIFIED} ${ifCharged(order)}`);
  } else if (standing) await forget(order);
  return isPaid;
});

const opened = new Set<Id>();

/** For the payment page, each time that it comes to the front. True if the provider must see how the order stands. */
export async function payOrSettle(details: GatewayParams) {
  const { transactionId, razorPayOrderId, subscriptionId, paymentDescription, payableAmount } = details;
  const known = (await loadOpenOrders()).find((order) => order.transactionId === transactionId);
  const { memberId } = accountSnapshot();
  const placed = { transactionId, memberId, paymentDescription, payableAmount, placedAt: clock.now() };
  if (opened.has(transactionId) || !(razorPayOrderId || subscriptionId))
    return !(await settle(known ?? placed)) && known !== undefined;

  opened.add(transactionId);
  await keep(placed);
  const result = await openSheetFor(details);
  if (result.outcome === 'paid') {
    const paid = { ...placed, payment: result.payment };
    await keep(paid);
    return !(await settle(paid));
  }
  if (result.outcome === 'failed' && result.code === undefined) {
    // An iPhone's codes tell nothing. The server is asked, without a word to a provider who has just cancelled.
    const unclear: OpenOrder = { ...placed, standing: 'setAside' };
    await keep(unclear);
    void settle(unclear).catch(() => keep(placed));
  } else if (result.outcome === 'wallet' || result.code !== NO_NETWORK) await forget(placed);
  if (isPaymentPageInFront(transactionId)) showSnackBarMessage('negetive', sheetFailureText(result));
  return false;
}

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

/** What the provider tells support. */
export const whereToAsk = ({ payment, transactionId }: OpenOrder) =>
  `Please write to ${settings.BILLING_EMAIL} and name the ${payment ? `payment ${payment.razorpay_payment_id}` : `order ${transactionId}`}.`;

export const ifCharged = (order: OpenOrder) =>
  `If your account was charged, do not pay again. ${whereToAsk(order)}`;
