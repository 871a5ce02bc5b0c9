import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen } from '@/services/navigation/screenHooks';
import { NOT_STARTED, sheetFailureText } from '@/services/payment/gatewaySheet';
import {
  confirmPayment,
  type GatewayOrder,
  giveUpPayment,
  NOT_VERIFIED,
  paymentUnderWay,
  takePayment,
  whereToAsk,
} from '@/services/payment/paymentUnderWay';
import { openPaymentCompleted } from '@/services/payment/purchase';
import { showSnackBarMessage } from '@/services/snackBar';
import { Icon, Theme } from '@/theme';
import { Button, confirm, LinkText, LoadFrame, Text, TextBolder } from '@/widgets';

/** Lies empty under the gateway's sheet, and then says how the payment stands. */
export function PaymentGatewayHandlerPage({ params }: ScreenProps<'PaymentGatewayHandlerPage'>) {
  const { transactionId = '' } = params;
  const latest = useWatched(paymentUnderWay);
  // How an earlier payment stands says nothing of this one.
  const underWay =
    latest.stage !== 'none' && latest.order.transactionId === transactionId ? latest : undefined;
  const [unpaid, setUnpaid] = useState<{ title: string; text?: string }>();
  const isFocused = useIsFocused();
  const close = useCloseScreen();

  function leave() {
    // Opened across the two stacks, it has no page under it.
    if (NavigationService.openScreens().length > 1) close();
    else NavigationService.openAlone('AuthLoadingScreen');
    return true;
  }
  useBackPress(leave);

  const pay = useStableCallback(async () => {
    if (!isStarted(params)) return setUnpaid({ title: NOT_STARTED });
    const result = await takePayment(params);
    if (result?.outcome === 'failed') {
      showSnackBarMessage('negetive', sheetFailureText(result.code));
      leave();
    } else if (result) {
      setUnpaid({ title: 'No payment was made', text: 'Please go back and pay in another way.' });
    }
  });
  useEffect(() => void pay(), [pay]);

  const isConfirmed = underWay?.stage === 'confirmed';
  useEffect(() => {
    if (isConfirmed && isFocused) openPaymentCompleted(transactionId);
  }, [isConfirmed, isFocused, transactionId]);

  if (unpaid) return <Stopped {...unpaid} onBack={leave} />;
  if (underWay?.stage === 'refused') {
    return (
      <Stopped title={NOT_VERIFIED} text={whereToAsk(underWay)} onRetry={confirmPayment} onBack={leave} />
    );
  }
  if (underWay?.stage === 'unanswered') {
    const giveUp = () => {
      giveUpPayment();
      leave();
    };
    const orderAnew = () =>
      confirm({
        title: 'Your earlier payment may still be confirmed, and you would pay twice. Place a new order?',
        answers: [{ label: 'NO' }, { label: 'YES', onPress: giveUp }],
      });
    return (
      <Stopped
        title="Your payment is not verified yet"
        text={`${underWay.reason ?? ''} You will not be charged again.\n\nIf it stays so: ${whereToAsk(underWay)}`}
        onRetry={confirmPayment}
        onBack={leave}
      >
        <LinkText onPress={orderAnew}>Place a new order</LinkText>
      </Stopped>
    );
  }
  return (
    <View style={styles.page}>
      <LoadFrame
        status={underWay?.stage === 'asking' ? 'loading' : 'ready'}
        label="Please wait... verifying your payment"
        onRetry={confirmPayment}
        wayOut={{ label: 'Go back', onPress: leave }}
      />
    </View>
  );
}

type StoppedProps = {
  title: string;
  text?: string;
  onRetry?: () => void;
  onBack: () => void;
  children?: ReactNode;
};

function Stopped({ title, text, onRetry, onBack, children }: StoppedProps) {
  return (
    <View style={[styles.page, styles.stopped]}>
      <Icon name="info" size={40} color={Theme.RED_TEXT} />
      <TextBolder role="alert" variant="title" style={styles.centred}>
        {title}
      </TextBolder>
      {text ? (
        <Text variant="lead" tone="muted" style={styles.centred}>
          {text}
        </Text>
      ) : null}
      {onRetry ? (
        <Button onPress={onRetry} containerStyle={styles.retry}>
          Try again
        </Button>
      ) : null}
      {children}
      <LinkText onPress={onBack}>Go back</LinkText>
    </View>
  );
}

const isStarted = (order: Partial<GatewayOrder>): order is GatewayOrder => order.transactionId !== undefined;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
  stopped: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XXLARGE,
  },
  centred: { textAlign: 'center' },
  retry: { minWidth: 160, marginTop: Theme.SPACE_LARGE },
});
