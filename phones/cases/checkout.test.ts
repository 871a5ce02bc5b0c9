import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import { onPhones } from '../onPhones';

onPhones(
  "orders are cancelled and paid through the gateway's library, and one is confirmed after a sign-out",
  async ({ system, marketplace, signedInAs }) => {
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
    phone.emit('Razorpay::PAYMENT_ERROR', { code: 0 });
    await phone.see(system === 'ios' ? /^The payment was not completed/ : /^It seems like you have canceled/);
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

const CANCELLED = 0;
const DECLINED = 5;

onPhones(
  "the sheet's no is believed at once, and later only with the server's word or the provider's",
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
    for (const [code, seconds, isTaken, next] of [
      [CANCELLED, 1, false, 'a sheet'],
      [DECLINED, 1, false, 'a sheet'],
      [CANCELLED, 10, false, 'a question'],
      [DECLINED, 10, false, 'a question'],
      [CANCELLED, 1, true, 'the receipt'],
      [DECLINED, 10, true, 'the receipt'],
      [undefined, 5, false, 'a question'],
    ] as const) {
      const opened = sheets().length;
      phone.skip(seconds * 1000);
      if (isTaken) await payInAnotherApp();
      if (code !== undefined) phone.emit('Razorpay::PAYMENT_ERROR', { code });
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
    }
    // The sheet that has ended without a word must not take this payment for its own.
    phone.emit('Razorpay::PAYMENT_SUCCESS', await payLastOrder());
    await phone.see('Your payment of ₹ 590 has been received !');
    assert.equal((await marketplace.account('tutor')).coins, 420 + 3 * 250);
    assert.equal((await marketplace.requests('POST_PAYMENT_VERIFICATION')).length, 3);
  },
);
