import { fakeServer, type SeenRequest, settled, signIn } from '@test/fakeServer';
import { type CheckoutResult, openPaymentSheet } from '@/platform/outside/paymentSheet';
import { keyValue } from '@/platform/storage/keyValue';
import { clock } from '../clock';
import { signOut } from '../session/signOut';
import { currentSnackBar, dismissSnackBar } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import {
  changeOrder,
  orderInTheWay,
  payAtGateway,
  settle,
  settleOpenOrders,
  settleOrderInTheWay,
} from './openOrders';
import { PAYMENT_RECEIVED } from './purchase';

jest.mock('@/platform/outside/paymentSheet', () => ({ openPaymentSheet: jest.fn() }));

const server = fakeServer();
const start = clock.now();
const now = jest.spyOn(clock, 'now');
const HOUR = 60 * 60 * 1000;

const PAID: CheckoutResult = { outcome: 'paid', payment: { razorpay_payment_id: 'pay_1' } };
const CANCELLED: CheckoutResult = { outcome: 'failed', code: 0 };
const NO_NETWORK: CheckoutResult = { outcome: 'failed', code: 2 };
const DECLINED: CheckoutResult = { outcome: 'failed', code: 5 };
const ON_AN_IPHONE: CheckoutResult = { outcome: 'failed', code: undefined };
const WALLET: CheckoutResult = { outcome: 'wallet', wallet: 'paytm' };

type Answer = (request: SeenRequest) => void;
const lost: Answer = (request) => request.lose();
const broken: Answer = (request) => request.answer({}, 500);
const unknown: Answer = (request) => request.answer({}, 404);
const forbidden: Answer = (request) => request.answer({}, 403);
const unpaid: Answer = (request) => request.answer({ success: false, paidAmount: '0' });
const paid: Answer = (request) => request.answer({ success: true, paidAmount: '590' });
const takenBefore: Answer = (request) => request.answer({ success: false, paidAmount: '590' });
const takenUnheard: Answer = (request) =>
  request.url.includes('postPayment') ? lost(request) : paid(request);

let ordersPlaced = 0;

/** The sheet of a new order is open until it is given an end. */
async function openSheet() {
  let end: (result: CheckoutResult) => void = () => undefined;
  jest.mocked(openPaymentSheet).mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const transactionId = ++ordersPlaced;
  const details = { transactionId, razorPayOrderId: 'order_1', payableAmount: 59000 };
  const paying = payAtGateway(details);
  await settled();
  return { details, transactionId, paying, end: (result: CheckoutResult) => end(result) };
}

/** Answers all that is asked from now on. */
async function answerAll(answer: Answer) {
  const answered = server.requests.length;
  await settled();
  for (let next = answered; next < server.requests.length; next++) {
    const request = server.requests[next];
    if (request) answer(request);
    await settled();
  }
}

const stored = async () => (await StorageUtils.getOpenOrders()) ?? [];
const isTold = () => currentSnackBar()?.text === PAYMENT_RECEIVED;

beforeEach(async () => {
  now.mockReturnValue(start);
  await signIn(7);
});
afterEach(async () => {
  await signIn(7);
  server.answerWith = () => ({ success: true, paidAmount: '590' });
  await settleOpenOrders();
  await signOut();
  dismissSnackBar();
});

test.each<[string, number, 'forgotten' | 'asked about' | 'told', CheckoutResult, Answer]>([
  ['cancelled', 9, 'forgotten', CANCELLED, paid],
  ['a wallet', 9, 'forgotten', WALLET, paid],
  ['no network', 9, 'asked about', NO_NETWORK, lost],
  ['declined', 9, 'asked about', DECLINED, unpaid],
  ['something on an iPhone', 9, 'asked about', ON_AN_IPHONE, forbidden],
  ['cancelled', 11, 'asked about', CANCELLED, unknown],
  ['cancelled', 11, 'told', CANCELLED, paid],
  ['cancelled, and the clock was set back', -3600, 'asked about', CANCELLED, unknown],
  ['no network', 60, 'asked about', NO_NETWORK, lost],
  ['declined', 60, 'asked about', DECLINED, forbidden],
  ['something on an iPhone', 60, 'asked about', ON_AN_IPHONE, broken],
  ['something on an iPhone', 60, 'told', ON_AN_IPHONE, paid],
  ['a wallet', 60, 'asked about', WALLET, unknown],
  ['paid', 5, 'asked about', PAID, lost],
  ['paid', 60, 'asked about', PAID, unpaid],
  ['paid', 60, 'asked about', PAID, broken],
  ['paid', 60, 'asked about', PAID, forbidden],
  ['paid', 60, 'told', PAID, paid],
  ['paid', 60, 'told', PAID, takenBefore],
  ['paid', 60, 'told', PAID, takenUnheard],
])('the sheet says "%s" after %i s: the order is %s', async (_, seconds, expected, result, answer) => {
  const { paying, end, transactionId } = await openSheet();
  expect(await stored()).toMatchObject([{ transactionId }]);
  expect(JSON.stringify(await stored())).not.toContain('order_1');
  now.mockReturnValue(start + seconds * 1000);
  end(result);
  await answerAll(answer);
  await paying;

  const isOpen = expected === 'asked about';
  expect((await orderInTheWay())?.transactionId).toBe(isOpen ? transactionId : undefined);
  expect(isTold()).toBe(expected === 'told');
  if (expected === 'forgotten') expect(server.requests).toEqual([]);
  dismissSnackBar();
  const starting = [settleOpenOrders(), settleOpenOrders()];
  await answerAll(paid);
  await Promise.all(starting);
  expect(await stored()).toEqual([]);
  expect(isTold()).toBe(isOpen);
});

test('an order whose app was ended under the sheet stays open', async () => {
  const { transactionId } = await openSheet();
  expect(await orderInTheWay()).toMatchObject({ transactionId });
});

test('an order without a proof ends after a week, and "I have not paid" stops the question at once', async () => {
  await openSheet();
  await changeOrder((await orderInTheWay()) ?? fail(), { isAnswered: true });
  expect(await orderInTheWay()).toBeUndefined();
  await openSheet();
  for (const [hours, isInTheWay, askedAtHome, askedAtStart] of [
    [0, true, 1, 2],
    [2, true, 0, 2],
    [6 * 24, true, 0, 2],
    [8 * 24, false, 0, 0],
    [200 * 24, false, 0, 0],
  ] as const) {
    now.mockReturnValue(start + hours * HOUR);
    expect((await orderInTheWay()) !== undefined).toBe(isInTheWay);
    for (const [ask, requests] of [
      [settleOrderInTheWay, askedAtHome],
      [settleOpenOrders, askedAtStart],
    ] as const) {
      server.requests = [];
      const asking = ask();
      await answerAll(unknown);
      await asking;
      expect(server.requests).toHaveLength(requests);
    }
  }
  await openSheet();
  expect(await stored()).toHaveLength(1);
});

test('an order may be named again after a cancel, but opens no sheet once the gateway calls it paid', async () => {
  const { details, end, paying } = await openSheet();
  end(CANCELLED);
  await answerAll(unknown);
  expect(await paying).toBe(true);
  jest.mocked(openPaymentSheet).mockClear().mockResolvedValueOnce(PAID);
  const again = payAtGateway(details);
  await answerAll(unpaid);
  expect(await again).toBe(false);

  await changeOrder((await orderInTheWay()) ?? fail(), { isAnswered: true });
  now.mockReturnValue(start + 200 * 24 * HOUR);
  const starting = settleOpenOrders();
  await answerAll(unpaid);
  await starting;
  const once = payAtGateway(details);
  await answerAll(paid);
  expect(await once).toBe(true);
  expect(openPaymentSheet).toHaveBeenCalledTimes(1);
});

test('a payment made under the sheet of a session that has ended waits for its payer', async () => {
  const { end, paying, transactionId } = await openSheet();
  await signOut();
  expect(await stored()).toMatchObject([{ transactionId }]);
  end(PAID);
  await paying;
  await signIn(8);
  expect(await orderInTheWay()).toBeUndefined();
  await settleOpenOrders();
  expect(server.requests.filter(({ url }) => url.includes('razorpay'))).toEqual([]);
  expect(currentSnackBar()).toBeUndefined();
  await signIn(7);
  const order = await orderInTheWay();
  expect(order).toMatchObject({ transactionId, payment: { razorpay_payment_id: 'pay_1' } });
  const asking = settle(order ?? fail());
  await answerAll(paid);
  expect(await asking).toBe(true);
});

test('no sheet opens for an order that the phone cannot store', async () => {
  jest.mocked(openPaymentSheet).mockClear();
  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('The disk is full'));
  const details = { transactionId: 98, razorPayOrderId: 'order_1', payableAmount: 59000 };
  expect(await payAtGateway(details)).toBe(true);
  expect(openPaymentSheet).not.toHaveBeenCalled();
  expect(currentSnackBar()?.text).toContain('could not store this payment');
  expect(await orderInTheWay()).toBeUndefined();
});

test('while the phone cannot be read, nothing is sold and no proof is overwritten', async () => {
  const proof = {
    transactionId: 99,
    memberId: '7',
    placedAt: start,
    payment: { razorpay_payment_id: 'pay_9' },
  };
  await jest.isolateModulesAsync(async () => {
    const { StorageUtils: phone } = await import('../storage/StorageUtils');
    const { beginSession } = await import('../session/beginSession');
    const fresh = await import('./openOrders');
    await beginSession({ accessToken: 'token', user: { userid: 7 } });
    await phone.setOpenOrders([proof]);
    jest.spyOn(phone, 'getOpenOrders').mockRejectedValueOnce(new Error('The disk is busy'));
    await expect(fresh.orderInTheWay()).rejects.toThrow('The disk is busy');
    expect(await fresh.orderInTheWay()).toMatchObject({ transactionId: 99 });
  });
});
