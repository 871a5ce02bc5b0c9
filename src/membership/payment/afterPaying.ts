import { NavigationService } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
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
