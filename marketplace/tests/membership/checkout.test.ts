import assert from 'node:assert/strict';
import { test } from 'node:test';
import { payAtGateway } from '../../web/gateway';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

type Member = Awaited<ReturnType<typeof member>>;

async function orderPack(buyer: Member, query = {}) {
  const { paymentVisitId } = await buyer.ask('ORDER_SUMMARY', { query: { pricingPlanId: '201' } });
  return buyer.ask('DO_PAYMENT', { query: { featuredPricingPlanId: '201', paymentVisitId, ...query } });
}

const verify = async (buyer: Member, payment: object) =>
  (await buyer.ask('POST_PAYMENT_VERIFICATION', { query: { ...payment } })).success;

const coinsOf = async (name: string) => (await doors().account(name)).coins;

test('only the owner’s truly signed payment of a real order credits it, and only once', async () => {
  const [tutor, other] = [await member('tutor'), await member('fewcoins')];
  const { razorPayOrderId, transactionId } = await orderPack(tutor, { promoCode: 'COINS50' });
  const payment = payAtGateway({ orderId: razorPayOrderId });
  const purchase = { query: { id: transactionId } };
  const madeUp = payAtGateway({ subscriptionId: 'sub_made_up' });

  assert.equal(await verify(tutor, { ...payment, razorpay_signature: 'forged' }), false);
  assert.equal(await verify(tutor, payAtGateway({ orderId: 'order_made_up' })), false);
  assert.equal(
    await verify(tutor, { ...madeUp, subscription_id: 'sub_made_up', razorpay_order_id: razorPayOrderId }),
    false,
  );
  assert.equal(await verify(other, payment), false);
  assert.equal((await tutor.send('PAYMENT_SUCCESSFUL', purchase)).status, 404);
  assert.deepEqual([await coinsOf('tutor'), await coinsOf('fewcoins')], [420, 5]);

  assert.throws(() => payAtGateway({ orderId: razorPayOrderId }), /already paid/);
  assert.deepEqual([await verify(tutor, payment), await verify(tutor, payment)], [true, true]);
  assert.equal(await coinsOf('tutor'), 420 + 250 + 50);

  const { invoiceLink } = await tutor.ask('PAYMENT_SUCCESSFUL', purchase);
  const invoiceFor = ({ token }: Member) => fetch(invoiceLink, { headers: { 'X-Auth-Token': token } });
  assert.match(await (await invoiceFor(tutor)).text(), /^%PDF.*INR 590\.00/s);
  assert.equal((await invoiceFor(other)).status, 404);
});

test('an order that the balance pays is credited at once', async () => {
  await doors().patchAccount('tutor', { accountBalance: 1200 });
  assert.equal((await orderPack(await member('tutor'))).skipPaymentGateway, true);
  const { coins, accountBalance } = await doors().account('tutor');
  assert.deepEqual([coins, accountBalance], [670, 700]);
});

test('a code, an add-on or an offer that is not the buyer’s starts no payment', async () => {
  const tutor = await member('tutor');
  const claims = [
    { promoCode: 'PRO500' },
    { addProfileImprovementProduct: 'true' },
    { showUrgencyTimer: 'true' },
  ];
  for (const claim of claims) assert.equal((await orderPack(tutor, claim)).success, false);
});
