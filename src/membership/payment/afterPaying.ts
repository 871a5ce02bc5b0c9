import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { inBackground } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { settings } from '@/services/settings';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { forAuth } from '../shared/forAuth';
import { loadPurchase } from './api';

export const PAYMENT_RECEIVED = 'Your payment has been received!';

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

export async function loadAndRecordPurchase(transactionId: Id | undefined) {
  const purchase = await loadPurchase(transactionId);
  AnalyticsLogger.logEvent('tutor_purchase');
  if (settings.ENV === 'production') AnalyticsLogger.logFacebookEvent('tutor_purchase');
  const { tutorType, nextStep } = purchase;
  if (tutorType) inBackground(StorageUtils.setTutorType(tutorType), 'Storing the tutor type');
  if (nextStep) inBackground(StorageUtils.setActiveStep(nextStep), 'Storing the step');
  return purchase;
}
