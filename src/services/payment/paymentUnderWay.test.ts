import { fakeServer, settled, signIn } from '@test/fakeServer';
import { type CheckoutResult, openPaymentSheet } from '@/platform/outside/paymentSheet';
import { signOut } from '../session/signOut';
import { dismissSnackBar } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import { earlierOrderFor, finishPayment, paymentUnderWay, takePayment } from './paymentUnderWay';

jest.mock('@/platform/outside/paymentSheet', () => ({ openPaymentSheet: jest.fn() }));

const server = fakeServer();
const order = { transactionId: 1, razorPayOrderId: 'order_1', payableAmount: 59000, purchase: 'coins' };
const paid: CheckoutResult = { outcome: 'paid', payment: { razorpay_payment_id: 'pay_1' } };

/** The sheet is open until it is given an end. */
function openSheet() {
  let end: (result: CheckoutResult) => void = () => undefined;
  jest.mocked(openPaymentSheet).mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const taken = takePayment(order);
  return { taken, end: (result: CheckoutResult) => end(result) };
}

beforeEach(() => signIn(7));
afterEach(async () => {
  await signOut();
  await StorageUtils.setUnverifiedPayment(undefined, '7');
  dismissSnackBar();
});

test.each<[string, CheckoutResult | undefined, boolean]>([
  ['the app is ended under it', undefined, true],
  ['the network is lost', { outcome: 'failed', code: 2 }, true],
  ['it is cancelled', { outcome: 'failed', code: 0 }, false],
  ['a wallet is chosen', { outcome: 'wallet', wallet: 'paytm' }, false],
])('a sheet that is open when %s: the same order once more: %s', async (_end, result, isSameOrder) => {
  const { taken, end } = openSheet();
  await settled();
  if (result) {
    end(result);
    await taken;
  }
  paymentUnderWay.replace({ stage: 'none' });
  expect(await earlierOrderFor('coins')).toEqual(isSameOrder ? order : undefined);
  expect(await earlierOrderFor('a plan')).toBeUndefined();
});

test.each([
  [2, true],
  [100, false],
])('a sheet that fails twice with %d: the same order a third time: %s', async (code, isSameOrder) => {
  for (let time = 0; time < 2; time++) {
    const { taken, end } = openSheet();
    await settled();
    end({ outcome: 'failed', code });
    await taken;
  }
  expect(await earlierOrderFor('coins')).toEqual(isSameOrder ? order : undefined);
});

test('what the server did not answer is asked again at the next start, before anything else is sold', async () => {
  const { taken, end } = openSheet();
  end(paid);
  (await server.request()).lose();
  await taken;
  await settled();
  expect(paymentUnderWay.getState().stage).toBe('unanswered');

  paymentUnderWay.replace({ stage: 'none' });
  expect(await earlierOrderFor('a plan')).toEqual(order);
  const finished = finishPayment();
  void finishPayment();
  const again = await server.request(1);
  expect(again.url).toContain('razorpay_payment_id=pay_1');
  again.answer({ success: true });
  await finished;
  expect(paymentUnderWay.getState().stage).toBe('confirmed');
  expect(await StorageUtils.getUnverifiedPayment()).toBeUndefined();
  expect(server.requests.filter(({ url }) => url.includes('razorpay'))).toHaveLength(2);
});

test('a payment made under the sheet of a session that has ended waits for its payer', async () => {
  const { taken, end } = openSheet();
  await settled();
  await signOut();
  end(paid);
  await taken;
  await signIn(8);
  expect(await earlierOrderFor('coins')).toBeUndefined();
  await signIn(7);
  expect(await earlierOrderFor('coins')).toEqual(order);
});
