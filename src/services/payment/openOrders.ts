import { useWatched, Watched } from '@/platform/common/signal';
import { useAccount } from '../account/storedAccount';
import { clock } from '../clock';
import { logFailure } from '../log';
import type { Id } from '../navigation/routes';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { accountSnapshot, type OpenOrder, StorageUtils } from '../storage/StorageUtils';
import { isKnownAsPaid, verifyPayment } from './api';
import { type GatewayParams, openSheetFor, sheetFailureText } from './gatewaySheet';
import { isPaymentPageInFront, tellPurchase } from './purchase';

// Why nothing is paid twice: once the gateway's sheet has opened for an order, the order is open, through restarts and
// sign-outs, until the server says that it is paid or the provider says that it is not. The sheet's own "no" ends
// nothing: it also comes when the phone has closed a sheet whose payer was in another app. The server is asked at every
// start, and whoever wants to buy is asked about an open order first.

const open = new Watched<{ orders?: OpenOrder[] }>({});

const ownOrders = ({ memberId } = accountSnapshot()) =>
  (open.getState().orders ?? []).filter((order) => order.memberId === memberId);

/** Rejects if the phone cannot be read: nothing is sold then, and nothing stored is overwritten. */
async function loadOpenOrders() {
  if (!open.getState().orders) {
    const stored = await StorageUtils.getOpenOrders();
    open.replace({ orders: open.getState().orders ?? stored ?? [] });
  }
  return ownOrders();
}

export function useOpenOrders() {
  useWatched(open);
  return ownOrders(useAccount());
}

async function store(change: (orders: OpenOrder[]) => OpenOrder[]) {
  await loadOpenOrders();
  const orders = change(open.getState().orders ?? []);
  open.replace({ orders });
  await StorageUtils.setOpenOrders(orders).catch((error) =>
    logFailure('Storing the open orders failed', error),
  );
}

const findOrder = async (id: Id) => (await loadOpenOrders()).find((order) => order.transactionId === id);

const forget = ({ transactionId }: OpenOrder) =>
  store((orders) => orders.filter((order) => order.transactionId !== transactionId));

/** One that has ended meanwhile stays so. */
export const changeOrder = ({ transactionId }: OpenOrder, fields: Partial<OpenOrder>) =>
  store((orders) =>
    orders.map((order) => (order.transactionId === transactionId ? { ...order, ...fields } : order)),
  );

const DAY = 24 * 60 * 60 * 1000;

/** The provider is not asked about it again. The server is, for some days: a bank may debit hours later. */
export const stopAsking = (order: OpenOrder, days = 7) =>
  changeOrder(order, { lookedAfterUntil: clock.now() + days * DAY });

/** What the provider must be asked about before they buy anything else. */
export const orderInTheWay = async () =>
  (await loadOpenOrders()).find(({ lookedAfterUntil }) => lookedAfterUntil === undefined);

/** Whenever home comes to the front. The others wait for the next start. */
export async function settleOrderInTheWay() {
  const order = await orderInTheWay();
  if (order) await settle(order);
}

/** At every start. Never rejects. */
export async function settleOpenOrders() {
  const orders = await loadOpenOrders().catch((error) => logFailure('Reading the open orders failed', error));
  // What the gateway calls paid is never given up.
  const isOver = ({ payment, lookedAfterUntil = Infinity }: OpenOrder) =>
    !payment && clock.now() > lookedAfterUntil;
  await Promise.all((orders ?? []).map((order) => (isOver(order) ? forget(order) : settle(order))));
}

/** Asks the server whether an order is paid, and tells the provider if it is. Without an answer it is not known to be. */
export const settle = shareWhileUnderWay(async (order: OpenOrder) => {
  const { transactionId, payment, memberId } = order;
  if (memberId !== accountSnapshot().memberId) return false;
  try {
    if (!(await (payment ? verifyPayment(payment) : isKnownAsPaid(transactionId)))) return false;
  } catch (error) {
    logFailure('An order stays open', error);
    return false;
  }
  // Asked about twice, it is told once.
  if (!(await findOrder(transactionId))) return true;
  await forget(order);
  tellPurchase(transactionId);
  return true;
});

/** Who closes the sheet before this has not paid in another app, and need not be asked. */
const AT_ONCE = 10_000;

/** Opens the gateway's sheet. False if it says that the order is paid, and the server does not. */
export async function payAtGateway(details: GatewayParams): Promise<boolean> {
  const { transactionId, paymentDescription, payableAmount } = details;
  // The server may name an order again, such as after a cancel.
  const known = await findOrder(transactionId);
  if (known?.payment) return settle(known);
  if (known) await forget(known);

  const { memberId } = accountSnapshot();
  const order = { transactionId, memberId, paymentDescription, payableAmount, placedAt: clock.now() };
  await store((orders) => [...orders, order]);
  const result = await openSheetFor(details);

  if (result.outcome === 'paid') {
    const paid = { ...order, payment: result.payment };
    await changeOrder(order, paid);
    if (await settle(paid)) return true;
    if (memberId === accountSnapshot().memberId && !isPaymentPageInFront(transactionId))
      showSnackBarMessage('negetive', `${NOT_VERIFIED} ${ifCharged(paid)}`);
    return false;
  }
  // By the clock, which runs on while the phone has stopped the app. One that was set back proves nothing.
  if (Math.abs(clock.now() - order.placedAt) < AT_ONCE) await stopAsking(order, 1);
  void settle(order);
  if (isPaymentPageInFront(transactionId)) showSnackBarMessage('negetive', sheetFailureText(result));
  return true;
}

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

export const ifCharged = ({ payment, transactionId }: OpenOrder) =>
  `If your account was charged, do not pay again. Please write to ${settings.BILLING_EMAIL} and name the ${
    payment ? `payment ${payment.razorpay_payment_id}` : `order ${transactionId}`
  }.`;
