import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import { onPhones } from '../onPhones';

const errorFor = (code: number, reason: string) => ({
  code,
  description: JSON.stringify({ error: { code: 'BAD_REQUEST_ERROR', reason } }),
});
const CANCELLED = errorFor(0, 'payment_cancelled');
const DECLINED = errorFor(5, 'payment_failed');

onPhones(
  "orders are cancelled and paid through the gateway's library, and one is confirmed after a sign-out",
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    let sheets = 0;
    async function openSheet() {
      await phone.tap('Pay Now');
      const { values } = await phone.until(
        'the sheet',
        () => phone.asked.filter(({ call }) => call === 'RNRazorpayCheckout.open')[sheets],
      );
      sheets += 1;
      return values[0] as { amount: number; order_id: string };
    }
    async function pay() {
      const { amount, order_id } = await openSheet();
      const body = JSON.stringify({ order_id });
      const paid = await fetch(`${marketplace.url}/gateway/payments`, { method: 'POST', body });
      phone.emit('Razorpay::PAYMENT_SUCCESS', await paid.json());
      return amount;
    }

    await phone.open('OrderSummaryPage', { pricingPlanId: 201, isComingFromBuyMoreCoinsPage: true });
    await phone.see('₹ 590');
    await openSheet();
    phone.emit('Razorpay::PAYMENT_ERROR', CANCELLED);
    await phone.see(/^It seems like you have canceled/);
    await phone.tap('OK');
    assert.equal(await pay(), 59_000);
    await phone.see('Your payment of ₹ 590 has been received !');

    await phone.open('OrderSummaryPage', { pricingPlanId: 202, isComingFromBuyMoreCoinsPage: true });
    await phone.see('₹ 1179');
    await marketplace.next('POST_PAYMENT_VERIFICATION', { drop: true });
    await pay();
    await phone.see('Sorry! we are not able to verify your payment.');
    // After a lost answer home asks for its badges again, which would be refused before the press.
    await sleep(500);
    await phone.settle();
    await marketplace.endSessions('tutor');
    await phone.tap('Try again');
    await phone.see('LOG IN');
    await phone.app().signIn(await marketplace.startSession('tutor'));
    await phone.see('Your payment has been received!');
    assert.equal((await marketplace.account('tutor')).coins, 420 + 250 + 600);
  },
);

onPhones(
  "only a cancel at once is believed, and any other no with the server's word or the provider's",
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    const { accessToken } = await marketplace.startSession('tutor');
    const sheets = () => phone.asked.filter(({ call }) => call === 'RNRazorpayCheckout.open');
    const open = () =>
      phone.open('OrderSummaryPage', { pricingPlanId: 201, isComingFromBuyMoreCoinsPage: true });

    async function payLastOrder() {
      const body = JSON.stringify(sheets().at(-1)?.values[0]);
      const paid = await fetch(`${marketplace.url}/gateway/payments`, { method: 'POST', body });
      return paid.json();
    }

    /** The marketplace hears of the money, and the app does not. */
    async function payInAnotherApp() {
      const proof = new URLSearchParams(await payLastOrder());
      const verification = `${marketplace.url}/providerApi/postPayment?${proof}`;
      await fetch(verification, { headers: { 'X-Auth-Token': accessToken } });
    }

    await open();
    await phone.tap('Pay Now');
    await phone.until('the first sheet', () => sheets().length === 1);
    for (const [error, seconds, answer, next] of [
      [CANCELLED, 1, { body: { paidAmount: '590' } }, 'a sheet'],
      [DECLINED, 1, { status: 403 }, 'a question'],
      [CANCELLED, 10, { status: 404 }, 'a question'],
      [DECLINED, 10, { drop: true }, 'a question'],
      [CANCELLED, 10, 'paid', 'the receipt'],
      [DECLINED, 1, 'paid', 'the receipt'],
      [undefined, 5, { body: {} }, 'a question'],
    ] as const) {
      const opened = sheets().length;
      phone.skip(seconds * 1000);
      if (answer === 'paid') await payInAnotherApp();
      else await marketplace.next('PAYMENT_SUCCESSFUL', { ...answer, times: 2 });
      if (error) phone.emit('Razorpay::PAYMENT_ERROR', error);
      else await phone.tap('Go back');
      if (next === 'the receipt') {
        await phone.see('Your payment of ₹ 590 has been received !');
        await open();
      }
      await phone.tap('Pay Now');
      if (next === 'a question') {
        await phone.see(/^Did you pay ₹590 for 250 Brivolo Coins/);
        assert.equal(sheets().length, opened);
        await phone.tap('I have not paid');
      }
      await phone.until('the next sheet', () => sheets().length === opened + 1);
      if (next === 'a sheet') assert.deepEqual(await marketplace.requests('PAYMENT_SUCCESSFUL'), []);
      await marketplace.clearNext();
    }
    // The sheet that has ended without a word must not take this payment for its own.
    phone.emit('Razorpay::PAYMENT_SUCCESS', await payLastOrder());
    await phone.see('Your payment of ₹ 590 has been received !');
    assert.equal((await marketplace.account('tutor')).coins, 420 + 3 * 250);
    assert.equal((await marketplace.requests('POST_PAYMENT_VERIFICATION')).length, 3);
  },
);
