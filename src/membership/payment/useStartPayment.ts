import { useState } from 'react';
import { formatDate } from '@/services/dates/DateUtils';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { rupees } from '@/services/money';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { failedWith } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { tellNews } from '@/services/news';
import { changeOrder, ifCharged, orderInTheWay, settle } from '@/services/payment/openOrders';
import { PAYMENT_RECEIVED, tellPurchase } from '@/services/payment/purchase';
import { onSessionChange } from '@/services/session/sessionNumber';
import { dismissSnackBar, showSnackBarMessage } from '@/services/snackBar';
import type { OpenOrder } from '@/services/storage/StorageUtils';
import { confirm } from '@/widgets';
import { type PaymentTerms, startPayment } from './api';

const EARLIER = 'This is your earlier payment. No new one was started.';
const CHANGED = 'The price, the offer or your balance has changed. Please look at your order again.';

export type PaymentStart = ReturnType<typeof useStartPayment>;

/** What the server says just before an order is placed. Only an order's own page tells the account's balance. */
type Look = { isAsShown: boolean; balance?: number };

/** The balance before an order whose answer has not come. If it is lower now, it has paid that order. */
let balanceBefore = 0;
onSessionChange(() => {
  balanceBefore = 0;
});

/**
 * A pay button's work: it ends on the completed page, at the gateway, or in `PaymentErrorDialog`. `look` asks the
 * server whether all that the page shows still holds, and shows what does.
 */
export function useStartPayment(look: () => Promise<Look>) {
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  /** The account's balance. None if the provider is told why nothing is ordered. */
  async function lookFirst() {
    const { isAsShown, balance = balanceBefore } = await look();
    const hasPaid = balance < balanceBefore;
    balanceBefore = 0;
    if (!hasPaid && isAsShown) return balance;
    if (!hasPaid) return showSnackBarMessage('negetive', CHANGED);
    showSnackBarMessage('positive', PAYMENT_RECEIVED);
    close();
  }

  const startOrder = async (terms: PaymentTerms) => {
    const earlier = await orderInTheWay();
    if (earlier) {
      if (await settle(earlier)) showSnackBarMessage('', EARLIER);
      else if (isInFront()) askAbout(earlier, () => start(terms));
      return;
    }

    const balance = await lookFirst();
    // Whoever has left by now buys nothing: the account's balance would pay without another question.
    if (balance === undefined || !isInFront()) return;
    balanceBefore = balance;
    const reply = await startPayment(terms).catch(async (error) => {
      // Only the answer may be lost, of an order that the account's balance has paid.
      tellNews();
      if (failedWith(error, 'sessionEnded') || (await lookFirst()) !== undefined) throw error;
    });
    if (!reply) return;
    balanceBefore = 0;

    const { skipPaymentGateway, transactionId, ...order } = reply;
    if (skipPaymentGateway && transactionId !== undefined) return tellPurchase(transactionId);
    if (!isInFront()) return;
    const isStarted = order.razorPayOrderId || order.subscriptionId;
    if (transactionId === undefined || !isStarted || order.payableAmount === undefined)
      return setRefusal(errorText(reply));
    navigate(forAuth('PaymentGatewayHandlerPage'), { transactionId, ...order });
  };
  const [start, isStarting] = useSubmitOnce(startOrder);

  return { start, isStarting, refusal, clearRefusal: () => setRefusal(undefined) };
}

function askAbout(order: OpenOrder, goOn: () => void) {
  const { payment, paymentDescription, payableAmount = 0, placedAt } = order;
  const bought = paymentDescription ? ` for ${paymentDescription}` : '';
  const sum = `${rupees(payableAmount / 100)}${bought} on ${formatDate(placedAt, 'DD MMM, hh:mm a')}`;
  const question = payment ? `Your payment of ${sum} is not confirmed yet.` : `Did you pay ${sum}?`;
  // "Please try again", said when its sheet closed, would contradict the question.
  dismissSnackBar();
  confirm({
    title: `${question}\n\n${ifCharged(order)}`,
    answers: [
      { label: 'Go back' },
      {
        label: payment ? 'Place a new order' : 'I have not paid',
        onPress: async () => {
          await changeOrder(order, { isAnswered: true });
          goOn();
        },
      },
    ],
  });
}
