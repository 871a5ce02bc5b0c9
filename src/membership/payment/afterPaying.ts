import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { Id, RouteParams } from '@/services/navigation/routes';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StoreActions, store } from '@/services/store/store';
import { forAuth } from '../shared/forAuth';

const CHECKOUT_ROUTES =
  /^(BuyMoreCoinsPage|BuyCoinsPage|UpgradePlanPage|NewUpgradePageRedesign|PremiumMembership|OrderSummary|PaymentGatewayHandlerPage)/;

/** The pages that led to the payment close with it, so that Back reaches no live pay button. */
export function openPaymentCompleted(transactionId: Id) {
  NavigationService.replaceWhile(({ name }) => CHECKOUT_ROUTES.test(name), forAuth('PaymentCompletedPage'), {
    transactionId,
  });
}

/** Open screens show the new balance, and an open enquiry stops asking for coins. */
export function announcePurchase() {
  store.dispatch(StoreActions.refreshCoins());
  store.dispatch(StoreActions.refreshEnquiryDetails());
}

type Unconfirmed = { order: RouteParams['PaymentGatewayHandlerPage']; payment: GatewayPayment };

let held: (Unconfirmed & { session: number }) | undefined;

/**
 * Paid at the gateway, and neither confirmed to the provider nor refused. It outlives its page: the next
 * press of a pay button takes it up again, so that nobody pays twice.
 */
export const unconfirmedPayment = {
  get: (): Unconfirmed | undefined => (held?.session === sessionNumber() ? held : undefined),
  hold(paid: Unconfirmed) {
    held = { ...paid, session: sessionNumber() };
  },
  release() {
    held = undefined;
  },
};
