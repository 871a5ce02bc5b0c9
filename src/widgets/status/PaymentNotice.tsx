import type { StyleProp, ViewStyle } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { paymentUnderWay } from '@/services/payment/paymentUnderWay';
import { LinkText } from '../text/LinkText';
import { NoticeStrip } from './NoticeStrip';

/** Stands wherever the app asks for money, as long as an earlier payment waits to be confirmed. */
export function PaymentNotice({ style }: { style?: StyleProp<ViewStyle> }) {
  const underWay = useWatched(paymentUnderWay);
  if (underWay.stage !== 'asking' && underWay.stage !== 'unanswered') return null;
  const { order } = underWay;
  return (
    <NoticeStrip kind="info" style={style}>
      {'Your earlier payment is being confirmed. '}
      <LinkText inline onPress={() => navigate(forAuth('PaymentGatewayHandlerPage'), order)}>
        See how it stands
      </LinkText>
    </NoticeStrip>
  );
}
