import { type CheckoutResult, openPaymentSheet } from '@/platform/outside/paymentSheet';
import type { RouteParams } from '@/services/navigation/routes';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';

export type GatewayOrder = RouteParams['PaymentGatewayHandlerPage'];

export function openSheetFor(order: GatewayOrder) {
  const { userName, emailId, contactNumber } = order;
  const options = {
    key: settings.RAZOR_PAY_KEY,
    name: 'Brivolo',
    image: getImageUrl('brivolo_icon.png'),
    description: order.paymentDescription ?? '',
    currency: 'INR',
    amount: order.payableAmount,
    order_id: order.razorPayOrderId || undefined,
    subscription_id: order.subscriptionId || undefined,
    external: { wallets: ['paytm'] },
    prefill: {
      email: emailId ?? undefined,
      contact: contactNumber ?? undefined,
      name: userName ?? undefined,
    },
    theme: { color: Theme.SECONDARY_COLOR },
  };
  return openPaymentSheet(options, settings.SERVER_BASE_URL);
}

export const NOT_STARTED = 'Sorry! Failed to instantiate payment gate way';

const CANCELLED = 0;
const NO_NETWORK = 2;
const COULD_NOT_OPEN = 3;

const FAILURES = new Map([
  [CANCELLED, 'It seems like you have canceled the payment, please try  again'],
  [NO_NETWORK, 'There was a network error, please check your net connection and try again'],
  [COULD_NOT_OPEN, NOT_STARTED],
]);

export function sheetFailureText(code: number | undefined) {
  if (code === undefined) return 'The payment was not completed. Please try again.';
  return FAILURES.get(code) ?? 'oops something went wrong... please try again';
}

/**
 * Whether an order may be paid although its sheet did not say so: the next press opens it again. One that fails
 * `again` for no known reason may be past paying, and is let go.
 */
export function mayBePaid(result: CheckoutResult, again: boolean) {
  if (result.outcome !== 'failed' || result.code === CANCELLED || result.code === COULD_NOT_OPEN)
    return false;
  return result.code === NO_NETWORK || !again;
}
