import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

onPhones(
  "an order is cancelled and then paid through the gateway's library",
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    async function openSheet(earlierSheets: number) {
      await phone.tap('Pay Now');
      const { values } = await phone.until(
        'the sheet',
        () => phone.asked.filter(({ call }) => call === 'RNRazorpayCheckout.open')[earlierSheets],
      );
      return values[0] as { amount: number; order_id: string };
    }

    await phone.open('OrderSummaryPage', { pricingPlanId: 201, isComingFromBuyMoreCoinsPage: true });
    await phone.see('₹ 590');
    await openSheet(0);
    phone.emit('Razorpay::PAYMENT_ERROR', { code: 0 });
    await phone.see(/^It seems like you have canceled/);
    await phone.tap('OK');

    const { amount, order_id } = await openSheet(1);
    assert.equal(amount, 59_000);
    const body = JSON.stringify({ order_id });
    const paid = await fetch(`${marketplace.url}/gateway/payments`, { method: 'POST', body });
    phone.emit('Razorpay::PAYMENT_SUCCESS', await paid.json());
    await phone.see('Your payment of ₹ 590 has been received !');
  },
);
