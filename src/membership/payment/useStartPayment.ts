import { useState } from 'react';
import { Keyboard } from 'react-native';
import { formatDate } from '@/services/dates/DateUtils';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { rupees } from '@/services/money';
import { forAuth } from '@/services/navigation/forAuth';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { failedWith } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { tellNews } from '@/services/news';
import { changeOrder, ifCharged, orderInTheWay, settle } from '@/services/payment/openOrders';
import { tellPurchase } from '@/services/payment/purchase';
import { dismissSnackBar, showSnackBarMessage } from '@/services/snackBar';
import { endErrand, errandUnderWay } from '@/services/storage/errands';
import type { OpenOrder } from '@/services/storage/StorageUtils';
import { confirm } from '@/widgets';
import { leavePaymentStep } from '../shared/leavePaymentStep';
import { type PaymentTerms, startPayment } from './api';

const EARLIER = 'This receipt is for your earlier order. Your new order was not placed.';
const STEP_DONE = 'This payment step is done already.';
const PAID_ELSEWHERE = 'Your plan has been paid for meanwhile. Please look at your order again.';
/** By this order, whose answer was lost, or by another phone's. */
const BALANCE_SPENT =
  'Your account balance has paid for an order. Please look at your coins and your plan before you order again.';
const CHANGED = 'The price, the offer or your balance has changed. Please look at your order again.';

export type PaymentStart = ReturnType<typeof useStartPayment>;

/** What the server says just before an order is placed. Only an order's own page tells its total and the balance. */
type Look = {
  isAsShown: boolean;
  /** The plan runs longer than the page has shown, or is a higher one. */
  isPlanPaid?: boolean;
  total?: number;
  balance?: number;
  paymentVisitId: Id | undefined;
};

/**
 * A pay button's work: it ends on the completed page, at the gateway, or in `PaymentErrorDialog`. `look` asks the
 * server whether all that the page shows still holds, and shows what does.
 */
export function useStartPayment(look: () => Promise<Look>) {
  const [refusal, setRefusal] = useState<string>();
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  /** What the server says now. Nothing if the provider is told why no order is placed. */
  async function lookFirst() {
    // Without home below, a step has led here. It may come long after sign-up too.
    if (!NavigationService.isHomeOpen() && (await leavePaymentStep(isInFront)))
      return showSnackBarMessage('negetive', STEP_DONE);
    const latest = await look();
    const balanceBefore = Number((await errandUnderWay('balanceOrder')) ?? 0);
    if ((latest.balance ?? Infinity) < balanceBefore) {
      await endErrand('balanceOrder');
      showSnackBarMessage('negetive', BALANCE_SPENT);
      return close();
    }
    if (latest.isAsShown && !latest.isPlanPaid) return latest;
    showSnackBarMessage('negetive', latest.isPlanPaid ? PAID_ELSEWHERE : CHANGED);
  }

  const startOrder = async (terms: Omit<PaymentTerms, 'paymentVisitId'>) => {
    // It would still apply a promo code, which this order does not name.
    Keyboard.dismiss();
    const earlier = await orderInTheWay();
    if (earlier) {
      if (await settle(earlier)) showSnackBarMessage('negetive', EARLIER);
      else if (isInFront()) askAbout(earlier, () => start(terms));
      return;
    }

    const latest = await lookFirst();
    // Whoever has left by now buys nothing: the account's balance would pay without another question.
    if (!latest || !isInFront()) return;
    const { total, balance, paymentVisitId } = latest;
    const payingBalance = total === 0 ? balance : 0;
    const reply = await startPayment({ ...terms, paymentVisitId }, payingBalance).catch(async (error) => {
      // Only the answer may be lost, of an order that the account's balance has paid.
      tellNews();
      if (failedWith(error, 'sessionEnded') || (await lookFirst())) throw error;
    });
    if (!reply) return;

    const { skipPaymentGateway, transactionId, ...order } = reply;
    if (skipPaymentGateway && transactionId !== undefined) return tellPurchase(transactionId);
    if (!isInFront()) return;
    const isStarted = order.subscriptionId || (order.razorPayOrderId && order.payableAmount !== undefined);
    if (transactionId === undefined || !isStarted) return setRefusal(errorText(reply));
    navigate(forAuth('PaymentGatewayHandlerPage'), { transactionId, ...order });
  };
  const [start, isStarting] = useSubmitOnce(startOrder);

  return { start, isStarting, refusal, clearRefusal: () => setRefusal(undefined) };
}

function askAbout(order: OpenOrder, goOn: () => void) {
  const { payment, paymentDescription, payableAmount, placedAt } = order;
  const sum = [
    payableAmount !== undefined && `${payment ? 'of ' : ''}${rupees(payableAmount / 100)}`,
    paymentDescription && `for ${paymentDescription}`,
    `on ${formatDate(placedAt, 'DD MMM, hh:mm a')}`,
  ]
    .filter(Boolean)
    .join(' ');
  // "Please try again", said when its sheet closed, would contradict the question.
  dismissSnackBar();
  confirm({
    title: payment ? `Your payment ${sum} is not confirmed yet.` : `Did you pay ${sum}?`,
    answers: [
      payment
        ? { label: 'Go back' }
        : { label: 'Yes, I paid', onPress: () => showSnackBarMessage('negetive', ifCharged(order)) },
      {
        label: payment ? 'Place a new order' : 'I have not paid',
        onPress: () => changeOrder(order, { isAnswered: true }).then(goOn),
      },
    ],
  });
}
