import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { forget, ifCharged, NOT_VERIFIED, useOpenOrders } from '@/services/payment/openOrders';
import { LinkText } from '../text/LinkText';
import { NoticeStrip } from './NoticeStrip';

/** Stands wherever the app asks for money, for payments that the server has not confirmed. */
export function PaymentNotice() {
  const paid = useOpenOrders().filter(({ payment }) => payment);
  return paid.map((order) =>
    order.standing === 'refused' ? (
      <NoticeStrip key={order.transactionId} kind="info" onClose={() => forget(order)}>
        {`${NOT_VERIFIED} ${ifCharged(order)}`}
      </NoticeStrip>
    ) : (
      <NoticeStrip key={order.transactionId} kind="info">
        {'Your earlier payment is being confirmed. '}
        <LinkText
          inline
          onPress={() =>
            navigate(forAuth('PaymentGatewayHandlerPage'), { transactionId: order.transactionId })
          }
        >
          See how it stands
        </LinkText>
      </NoticeStrip>
    ),
  );
}
