import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { tellFailure } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { dismissSnackBar, showSnackBarMessage } from '@/services/snackBar';
import { forAuth } from '../shared/forAuth';
import { announcePurchase, openPaymentCompleted } from './afterPaying';
import { type PaymentTerms, startPayment } from './api';
import { unconfirmedPayment } from './unconfirmedPayment';

export type PaymentStart = ReturnType<typeof useStartPayment>;

/** A pay button's work: it ends on the completed page, at the gateway, or in `PaymentErrorDialog`. */
export function useStartPayment() {
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();

  const startOrder = async (terms: PaymentTerms) => {
    // The red bar of a cancelled payment would otherwise stand over the one that now succeeds.
    dismissSnackBar();
    const unconfirmed = await unconfirmedPayment.recall();
    if (unconfirmed) {
      // It may be for another order than this page's, whose receipt the provider would take it for.
      showSnackBarMessage('', 'This is your earlier payment. No new one was started.');
      return navigate(forAuth('PaymentGatewayHandlerPage'), unconfirmed.order);
    }

    const reply = await startPayment(terms);
    const { transactionId, razorPayOrderId = '', subscriptionId, payableAmount } = reply;
    if (reply.skipPaymentGateway) announcePurchase();
    if (!isInFront()) return;
    if (transactionId === undefined) return setRefusal(errorText(reply));
    if (reply.skipPaymentGateway) return openPaymentCompleted(transactionId);
    if (!(razorPayOrderId || subscriptionId) || payableAmount === undefined)
      return setRefusal(errorText(reply));

    const { userName, emailId, contactNumber, paymentDescription } = reply;
    const order = { transactionId, razorPayOrderId, subscriptionId, payableAmount, paymentDescription };
    navigate(forAuth('PaymentGatewayHandlerPage'), { ...order, userName, emailId, contactNumber });
  };
  const [start, isStarting] = useSubmitOnce(startOrder, (error) => {
    tellFailure(error);
    // Only the answer may be lost, of an order that the account's balance has paid.
    announcePurchase();
  });

  return { start, isStarting, refusal, clearRefusal: () => setRefusal(undefined) };
}
