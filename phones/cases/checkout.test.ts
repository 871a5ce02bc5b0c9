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
    await phone.see('Your payment is not verified yet');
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
