import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { changeOrder, ifCharged, NOT_VERIFIED, settle, useOpenOrders } from '@/services/payment/openOrders';
import { showSnackBarMessage } from '@/services/snackBar';
import type { OpenOrder } from '@/services/storage/StorageUtils';
import { LinkText } from '../text/LinkText';
import { NoticeStrip } from './NoticeStrip';

/** Stands wherever the app asks for money, for payments that the server has not confirmed. */
export function PaymentNotice() {
  return useOpenOrders()
    .filter(({ payment, isNoticeClosed }) => payment && !isNoticeClosed)
    .map((order) => <Unconfirmed key={order.transactionId} order={order} />);
}

function Unconfirmed({ order }: { order: OpenOrder }) {
  const [tryAgain, isTrying] = useSubmitOnce(async () => {
    if (!(await settle(order))) showSnackBarMessage('negetive', NOT_VERIFIED);
  });
  return (
    <NoticeStrip kind="info" onClose={() => changeOrder(order, { isNoticeClosed: true })}>
      {`Your earlier payment is not confirmed yet. ${ifCharged(order)} `}
      <LinkText inline onPress={tryAgain} disabled={isTrying}>
        Try again
      </LinkText>
    </NoticeStrip>
  );
}
