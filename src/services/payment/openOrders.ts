import { useWatched, Watched } from '@/platform/common/signal';
import { useAccount } from '../account/storedAccount';
import { clock } from '../clock';
import { logFailure } from '../log';
import type { Id } from '../navigation/routes';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { settings } from '../settings';
import { showSnackBarMessage } from '../snackBar';
import { accountSnapshot, type OpenOrder, StorageUtils } from '../storage/StorageUtils';
import { isKnownAsPaid } from './api';
import { type GatewayParams, isCancelled, openSheetFor, sheetFailureText } from './gatewaySheet';
import { isPaymentPageInFront, tellPurchase } from './purchase';

// Why nothing is paid twice: once the gateway's sheet has opened for an order, the order is open, through restarts and
// sign-outs, until the server says that it is paid, the provider says that it is not, or a week has passed. Of the
// sheet's own "no" only a cancel at once is believed: a later one also comes when the phone has closed a sheet whose
// payer was in another app. The server is asked at every start, and whoever wants to buy is asked about an open order
// first.

const open = new Watched<{ orders?: OpenOrder[] }>({});

const HOUR = 60 * 60 * 1000;
const WEEK = 7 * 24 * HOUR;

/** By the clock, which runs on while the phone has stopped the app. One that was set back proves nothing. */
const ageOf = ({ placedAt }: OpenOrder) => Math.abs(clock.now() - placedAt);

/** A bank may debit hours later, but not weeks. What the gateway calls paid is never given up. */
const isOpen = (order: OpenOrder) => order.payment !== undefined || ageOf(order) < WEEK;

const ownOrders = ({ memberId } = accountSnapshot()) =>
  (open.getState().orders ?? []).filter((order) => order.memberId === memberId && isOpen(order));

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

/** False if the phone cannot store it, such as without storage left. Then it holds until the app ends. */
async function store(change: (orders: OpenOrder[]) => OpenOrder[]) {
  await loadOpenOrders();
  const orders = change(open.getState().orders ?? []).filter(isOpen);
  open.replace({ orders });
  return StorageUtils.setOpenOrders(orders).then(
    () => true,
    (error) => {
      logFailure('Storing the open orders failed', error);
      return false;
    },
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

/** What the provider must be asked about before they buy anything else. */
export const orderInTheWay = async () => (await loadOpenOrders()).find(({ isAnswered }) => !isAnswered);

/** Whenever home comes to the front: the gateway may tell the server late. The others wait for the next start. */
export async function settleOrderInTheWay() {
  const order = await orderInTheWay();
  if (order && (order.payment || ageOf(order) < HOUR)) await settle(order);
}

/** At every start. Never rejects. */
export async function settleOpenOrders() {
  const orders = await loadOpenOrders().catch((error) => logFailure('Reading the open orders failed', error));
  await Promise.all((orders ?? []).map((order) => settle(order)));
}

/** Asks the server whether an order is paid, and tells the provider if it is. Without an answer it is not known to be. */
export const settle = shareWhileUnderWay(async (order: OpenOrder) => {
  const { transactionId, memberId } = order;
  if (memberId !== accountSnapshot().memberId) return false;
  const isPaid = await isKnownAsPaid(order).catch((error) => logFailure('An order stays open', error));
  if (!isPaid) return false;
  // Asked about twice, it is told once.
  if (!(await findOrder(transactionId))) return true;
  await forget(order);
  tellPurchase(transactionId);
  return true;
});

/** Whoever cancels before this has not paid in another app. */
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
  if (!(await store((orders) => [...orders, order]))) {
    await forget(order);
    showSnackBarMessage('negetive', NOT_NOTED);
    return true;
  }
  const result = await openSheetFor(details);

  if (result.outcome === 'paid') {
    const paid = { ...order, payment: result.payment };
    await changeOrder(order, paid);
    if (await settle(paid)) return true;
    if (memberId === accountSnapshot().memberId && !isPaymentPageInFront(transactionId))
      showSnackBarMessage('negetive', `${NOT_VERIFIED} ${ifCharged(paid)}`);
    return false;
  }
  if (isCancelled(result) && ageOf(order) < AT_ONCE) await forget(order);
  else void settle(order);
  if (isPaymentPageInFront(transactionId)) showSnackBarMessage('negetive', sheetFailureText(result));
  return true;
}

const NOT_NOTED =
  'Your phone could not store this payment, so it was not started. Please free some space, and try again.';

export const NOT_VERIFIED = 'Sorry! we are not able to verify your payment.';

export const ifCharged = ({ payment, transactionId }: OpenOrder) =>
  `If your account was charged, do not pay again. Please write to ${settings.BILLING_EMAIL} and mention ${
    payment ? `payment ${payment.razorpay_payment_id}` : `order ${transactionId}`
  }.`;
