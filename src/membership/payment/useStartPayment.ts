import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { failedWith } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { tellNews } from '@/services/news';
import { orderInTheWay } from '@/services/payment/openOrders';
import { tellPurchase } from '@/services/payment/purchase';
import { showSnackBarMessage } from '@/services/snackBar';
import { type PaymentTerms, startPayment } from './api';

const CHANGED =
  'The price or your balance has changed. If you have just ordered this, it may be paid already.';

export type PaymentStart = ReturnType<typeof useStartPayment>;

/**
 * A pay button's work: it ends on the completed page, at the gateway, or in `PaymentErrorDialog`. `isAsShown` asks
 * first whether the price on the page still holds, and shows the new one.
 */
export function useStartPayment(isAsShown = async () => true) {
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();

  async function hasChanged() {
    if (await isAsShown()) return false;
    showSnackBarMessage('negetive', CHANGED);
    return true;
  }

  const startOrder = async (terms: PaymentTerms) => {
    const earlier = await orderInTheWay();
    if (earlier) {
      const { transactionId } = earlier;
      return navigate(forAuth('PaymentGatewayHandlerPage'), { transactionId, goOn: () => start(terms) });
    }

    // Whoever has left by now buys nothing: the account's balance would pay without another question.
    if ((await hasChanged()) || !isInFront()) return;
    const reply = await startPayment(terms).catch(async (error) => {
      // Only the answer may be lost, of an order that the account's balance has paid.
      tellNews();
      if (failedWith(error, 'sessionEnded') || !(await hasChanged())) throw error;
    });
    if (!reply) return;

    const { skipPaymentGateway, transactionId, ...order } = reply;
    if (skipPaymentGateway && transactionId !== undefined) return tellPurchase(transactionId, isInFront());
    if (!isInFront()) return;
    const isStarted = order.razorPayOrderId || order.subscriptionId;
    if (transactionId === undefined || !isStarted || order.payableAmount === undefined)
      return setRefusal(errorText(reply));
    navigate(forAuth('PaymentGatewayHandlerPage'), { transactionId, ...order });
  };
  const [start, isStarting] = useSubmitOnce(startOrder);

  return { start, isStarting, refusal, clearRefusal: () => setRefusal(undefined) };
}
