import { fakeServer, settled, signIn } from '@test/fakeServer';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { unconfirmedPayment } from './unconfirmedPayment';
import { verifyEarlierPayment } from './verifyEarlierPayment';

const server = fakeServer();

const paid = (transactionId: number) => ({
  order: { transactionId, razorPayOrderId: `order_${transactionId}`, payableAmount: 59000 },
  payment: { razorpay_payment_id: `pay_${transactionId}` },
});

test.each([true, false])(
  'a late answer (verified: %s) leaves the next payment to be asked for',
  async (success) => {
    await signIn();
    unconfirmedPayment.hold(paid(1));
    const asking = verifyEarlierPayment();
    const request = await server.request();
    // Its page had the answer meanwhile, and the next purchase has been paid.
    unconfirmedPayment.markVerified(1);
    unconfirmedPayment.release(1);
    unconfirmedPayment.hold(paid(2));
    request.answer({ success });
    await asking;
    await settled();

    expect(server.requests).toHaveLength(1);
    expect(await StorageUtils.getUnverifiedPayment()).toEqual(paid(2));
    const again = verifyEarlierPayment();
    expect((await server.request(1)).url).toContain('razorpay_payment_id=pay_2');
    (await server.request(1)).answer({ success: false });
    await again;
    expect(await unconfirmedPayment.recall()).toBeUndefined();
  },
);
