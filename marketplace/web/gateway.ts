import { createHmac, randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import { HttpError } from '../core/feature';
import { Params } from '../core/params';

/** Shared by the gateway and the marketplace, and by nobody else. */
const SECRET = randomBytes(32);

type Purchase = { orderId?: string; subscriptionId?: string };

/** Stands in for the payment gateway: the browser's payment sheet pays here. */
export function serveGateway(server: FastifyInstance) {
  server.post('/gateway/payments', (request) => {
    const params = new Params(request.body);
    const purchase = { orderId: params.text('order_id'), subscriptionId: params.text('subscription_id') };
    if (!purchase.orderId && !purchase.subscriptionId) throw new HttpError(400, 'There is nothing to pay');
    return payAtGateway(purchase);
  });
}

const paid = new Set<string | undefined>();

/** An order is paid once. Of a purchase with both ids, only the subscription is signed, and so only it is named. */
export function payAtGateway(purchase: Purchase): GatewayPayment {
  const id = purchase.subscriptionId || purchase.orderId;
  if (paid.has(id)) throw new HttpError(400, 'The order is already paid');
  paid.add(id);
  const paymentId = `pay_${randomBytes(7).toString('hex')}`;
  return {
    razorpay_payment_id: paymentId,
    razorpay_signature: gatewaySignature(paymentId, purchase),
    ...(purchase.subscriptionId
      ? { razorpay_subscription_id: purchase.subscriptionId }
      : { razorpay_order_id: purchase.orderId }),
  };
}

/** What a true payment of that order or subscription carries. */
export function gatewaySignature(paymentId: string, { orderId, subscriptionId }: Purchase) {
  const signed = subscriptionId ? `${paymentId}|${subscriptionId}` : `${orderId}|${paymentId}`;
  return createHmac('sha256', SECRET).update(signed).digest('hex');
}
