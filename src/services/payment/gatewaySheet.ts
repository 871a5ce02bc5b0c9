import { type CheckoutResult, openPaymentSheet } from '@/platform/outside/paymentSheet';
import type { RouteParams } from '@/services/navigation/routes';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';

export type GatewayParams = RouteParams['PaymentGatewayHandlerPage'];

export function openSheetFor(order: GatewayParams) {
  const { userName, emailId, contactNumber } = order;
  const options = {
    key: settings.RAZOR_PAY_KEY,
    name: 'Brivolo',
    image: getImageUrl('brivolo_icon'),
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

type Unpaid = Exclude<CheckoutResult, { outcome: 'paid' }>;

const CANCELLED = 0;

/** Choosing a wallet is a cancel too: it closes the sheet, and nothing is paid. */
export const isCancelled = (result: Unpaid) => result.outcome === 'wallet' || result.code === CANCELLED;

const FAILURES = new Map([
  [CANCELLED, 'It seems like you have canceled the payment, please try  again'],
  [2, 'There was a network error, please check your net connection and try again'],
  [3, 'Sorry! Failed to instantiate payment gate way'],
]);

export function sheetFailureText(result: Unpaid) {
  if (result.outcome === 'wallet') return 'No payment was made. Please pay in another way.';
  if (result.code === undefined) return 'The payment was not completed. Please try again.';
  return FAILURES.get(result.code) ?? 'oops something went wrong... please try again';
}
