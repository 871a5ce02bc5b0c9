import { useEffect, useRef, useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { useOnLeave } from '@/services/navigation/screenHooks';
import { failureText } from '@/services/network/RequestError';
import { sessionNumber } from '@/services/session/sessionNumber';
import { showSnackBarMessage } from '@/services/snackBar';
import type { PaidOrder } from '@/services/storage/StorageUtils';
import { announcePurchase } from './afterPaying';
import { NOT_VERIFIED, verifyPayment } from './api';
import { type GatewayOrder, NOT_STARTED, openSheetFor, sheetFailureText } from './gatewaySheet';
import { unconfirmedPayment } from './unconfirmedPayment';

type Stage =
  | { name: 'sheet' }
  | { name: 'verifying' }
  | { name: 'verified' }
  | { name: 'stopped'; title: string; text?: string; isPaid?: boolean };

/** Opens the gateway's sheet once, and has the server verify what was paid there. */
export function useGatewayPayment(order: Partial<GatewayOrder>, onSheetFailed: () => void) {
  const [stage, setStage] = useState<Stage>({ name: 'sheet' });
  const { memberId } = useAccount();
  const paid = useRef<PaidOrder>(undefined);
  const hasLeft = useRef(false);
  useOnLeave(() => {
    hasLeft.current = true;
  });

  const [verify] = useSubmitOnce(
    async () => {
      if (!paid.current) return;
      const { transactionId } = paid.current.order;
      setStage({ name: 'verifying' });
      // At each try: a refusal lets it go, and the next try may get no answer.
      unconfirmedPayment.hold(paid.current);
      const isVerified = await verifyPayment(paid.current.payment);
      if (isVerified) announcePurchase();
      // Too late to be seen here: it stays held, so that home asks once more and tells.
      if (hasLeft.current) return;
      if (isVerified) {
        unconfirmedPayment.markVerified(transactionId);
        return setStage({ name: 'verified' });
      }
      unconfirmedPayment.release(transactionId);
      setStage({ name: 'stopped', title: NOT_VERIFIED, isPaid: true });
    },
    (error) => {
      logFailure('Verifying the payment failed', error);
      const text = `${failureText(error)} You will not be charged again.`;
      setStage({ name: 'stopped', title: 'Your payment is not verified yet', text, isPaid: true });
    },
  );

  const takePayment = useStableCallback(async () => {
    if (!isStarted(order)) return setStage({ name: 'stopped', title: NOT_STARTED });
    const session = sessionNumber();
    const earlier = unconfirmedPayment.get();
    const result =
      earlier?.order.transactionId === order.transactionId
        ? ({ outcome: 'paid', payment: earlier.payment } as const)
        : await openSheetFor(order);
    if (session !== sessionNumber()) {
      if (result.outcome === 'paid') unconfirmedPayment.keepFor(memberId, { order, payment: result.payment });
      return;
    }
    if (result.outcome === 'failed') {
      showSnackBarMessage('negetive', sheetFailureText(result.code));
      onSheetFailed();
    } else if (result.outcome === 'wallet') {
      setStage({
        name: 'stopped',
        title: 'No payment was made',
        text: 'Please go back and pay in another way.',
      });
    } else {
      paid.current = { order, payment: result.payment };
      verify();
    }
  });
  useEffect(() => void takePayment(), [takePayment]);

  return { stage, verify };
}

const isStarted = (order: Partial<GatewayOrder>): order is GatewayOrder => order.transactionId !== undefined;
