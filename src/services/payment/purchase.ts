import { AnalyticsLogger } from '../AnalyticsLogger';
import { inBackground } from '../log';
import { forAuth } from '../navigation/forAuth';
import { NavigationService } from '../navigation/NavigationService';
import type { Id } from '../navigation/routes';
import { tellAccountNews } from '../news';
import { settings } from '../settings';
import { dismissSnackBar, showSnackBarMessage } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import { loadPurchase } from './api';

export const PAYMENT_RECEIVED = 'Your payment has been received!';

export function isPaymentPageInFront(transactionId: Id) {
  const { name = '', params } = NavigationService.openScreens().at(-1) ?? {};
  return name.startsWith('PaymentGatewayHandlerPage') && Object(params).transactionId === transactionId;
}

/**
 * Something is bought. Who shows coins or an enquiry's price learns of it wherever the provider is. The checkout's pages
 * go, so that Back reaches no live pay button, and whoever is on one of them sees the receipt.
 */
export function tellPurchase(transactionId: Id) {
  tellAccountNews();
  if (NavigationService.isInCheckout()) {
    // "Please try again", said of an attempt before, would stand on the receipt.
    dismissSnackBar();
    return NavigationService.replaceCheckout(forAuth('PaymentCompletedPage'), { transactionId });
  }
  NavigationService.closeCheckout();
  showSnackBarMessage('positive', PAYMENT_RECEIVED);
  inBackground(loadAndRecordPurchase(transactionId), 'Recording the purchase');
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
