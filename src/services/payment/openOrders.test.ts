import { fakeServer, settled, signIn } from '@test/fakeServer';
import { type CheckoutResult, openPaymentSheet } from '@/platform/outside/paymentSheet';
import { signOut } from '../session/signOut';
import { dismissSnackBar } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import { forget, orderInTheWay, payOrSettle, setAside, settleOpenOrders } from './openOrders';

jest.mock('@/platform/outside/paymentSheet', () => ({ openPaymentSheet: jest.fn() }));

const server = fakeServer();
const paid: CheckoutResult = { outcome: 'paid', payment: { razorpay_payment_id: 'pay_1' } };
let ordersPlaced = 0;

/** The sheet of a new order is open until it is given an end. */
async function openSheet() {
  let end: (result: CheckoutResult) => void = () => undefined;
  jest.mocked(openPaymentSheet).mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const details = { transactionId: ++ordersPlaced, razorPayOrderId: 'order_1', payableAmount: 59000 };
  const paying = payOrSettle(details).catch(() => 'no answer');
  await settled();
  return { details, transactionId: ordersPlaced, paying, end: (result: CheckoutResult) => end(result) };
}

beforeEach(() => signIn(7));
afterEach(async () => {
  await signIn(7);
  for (let order = await orderInTheWay(); order; order = await orderInTheWay()) await forget(order);
  await signOut();
  dismissSnackBar();
});

const stored = async () => (await StorageUtils.getOpenOrders()) ?? [];

test.each<[string, boolean, CheckoutResult | undefined, object | undefined]>([
  ['the app is ended under it', true, undefined, undefined],
  ['the network is lost', true, { outcome: 'failed', code: 2 }, undefined],
  ['it is cancelled', false, { outcome: 'failed', code: 0 }, undefined],
  ['the payment fails', false, { outcome: 'failed', code: 5 }, undefined],
  ['a wallet is chosen', false, { outcome: 'wallet', wallet: 'paytm' }, undefined],
  ['an iPhone says something, and no money came', false, { outcome: 'failed', code: undefined }, {}],
  ['an iPhone says something without a network', true, { outcome: 'failed', code: undefined }, undefined],
])('a sheet is open when %s: its order is still open: %s', async (_, isOpen, result, answer) => {
  const { paying, end, transactionId } = await openSheet();
  if (result) {
    end(result);
    await settled();
    for (const request of server.requests) answer ? request.answer(answer) : request.lose();
    await paying;
    await settled();
  }
  expect((await orderInTheWay())?.transactionId).toBe(isOpen ? transactionId : undefined);
  expect(await stored()).toHaveLength(isOpen ? 1 : 0);
  expect(JSON.stringify(await stored())).not.toContain('order_1');
});

test('an order opens one sheet, however often its page comes to the front', async () => {
  const { end, paying, details } = await openSheet();
  end({ outcome: 'failed', code: 2 });
  await paying;
  jest.mocked(openPaymentSheet).mockClear();
  const again = payOrSettle(details);
  (await server.request()).answer({}, 404);
  expect(await again).toBe(true);
  expect(openPaymentSheet).not.toHaveBeenCalled();
  expect(await orderInTheWay()).toMatchObject({ payableAmount: 59000 });
});

test('a payment that the server did not answer is verified at each start, also after another order', async () => {
  const { end, paying } = await openSheet();
  end(paid);
  (await server.request()).lose();
  expect(await paying).toBe('no answer');
  await setAside((await orderInTheWay()) ?? fail());
  expect(await orderInTheWay()).toBeUndefined();

  const starting = [settleOpenOrders(), settleOpenOrders()];
  const again = await server.request(1);
  expect(again.url).toContain('razorpay_payment_id=pay_1');
  again.answer({ success: true });
  await Promise.all(starting);
  expect(await stored()).toEqual([]);
  expect(server.requests.filter(({ url }) => url.includes('razorpay'))).toHaveLength(2);
});

test('a refused payment is kept to be told of, and holds nobody up', async () => {
  const { end, paying } = await openSheet();
  end(paid);
  (await server.request()).answer({ success: false });
  expect(await paying).toBe(true);
  expect(await orderInTheWay()).toBeUndefined();
  await settleOpenOrders();
  expect(server.requests).toHaveLength(1);
  const [order] = await stored();
  expect(order).toMatchObject({ standing: 'refused', payment: { razorpay_payment_id: 'pay_1' } });
  await forget(order ?? fail());
});

test('a payment made under the sheet of a session that has ended waits for its payer', async () => {
  const { end, paying, transactionId } = await openSheet();
  await signOut();
  end(paid);
  await paying;
  await signIn(8);
  expect(await orderInTheWay()).toBeUndefined();
  await settleOpenOrders();
  expect(server.requests.filter(({ url }) => url.includes('razorpay'))).toEqual([]);
  await signIn(7);
  expect(await orderInTheWay()).toMatchObject({ transactionId, payment: { razorpay_payment_id: 'pay_1' } });
});
