import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { tellFailure } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { earlierOrderFor } from '@/services/payment/paymentUnderWay';
import { announcePurchase, tellPurchase } from '@/services/payment/purchase';
import { showSnackBarMessage } from '@/services/snackBar';
import { type PaymentTerms, startPayment } from './api';

export type PaymentStart = ReturnType<typeof useStartPayment>;

/** A pay button's work: it ends on the completed page, at the gateway, or in `PaymentErrorDialog`. */
export function useStartPayment() {
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();

  const startOrder = async (terms: PaymentTerms) => {
    const { paymentVisitId, fromPage, ...bought } = terms;
    const purchase = JSON.stringify(bought);
    const earlier = await earlierOrderFor(purchase);
    if (earlier) {
      // The provider would take its receipt for that of this page's order.
      if (earlier.purchase !== purchase)
        showSnackBarMessage('', 'This is your earlier payment. No new one was started.');
      return navigate(forAuth('PaymentGatewayHandlerPage'), earlier);
    }

    const reply = await startPayment(terms);
    const { transactionId, razorPayOrderId = '', subscriptionId, payableAmount } = reply;
    if (reply.skipPaymentGateway && transactionId !== undefined)
      return tellPurchase(transactionId, isInFront());
    if (!isInFront()) return;
    if (transactionId === undefined || !(razorPayOrderId || subscriptionId) || payableAmount === undefined)
      return setRefusal(errorText(reply));

    const { userName, emailId, contactNumber, paymentDescription } = reply;
    const order = {
      transactionId,
      razorPayOrderId,
      subscriptionId,
      payableAmount,
      paymentDescription,
      purchase,
    };
    navigate(forAuth('PaymentGatewayHandlerPage'), { ...order, userName, emailId, contactNumber });
  };
  const [start, isStarting] = useSubmitOnce(startOrder, (error) => {
    tellFailure(error);
    // Only the answer may be lost, of an order that the account's balance has paid.
    announcePurchase();
  });

  return { start, isStarting, refusal, clearRefusal: () => setRefusal(undefined) };
}
