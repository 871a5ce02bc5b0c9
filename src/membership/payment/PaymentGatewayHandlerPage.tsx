import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import { Button, LinkText, LoadFrame, Text, TextBolder } from '@/widgets';
import { openPaymentCompleted } from './afterPaying';
import { unconfirmedPayment } from './unconfirmedPayment';
import { useGatewayPayment } from './useGatewayPayment';

/** Lies empty under the gateway's sheet, and then says how the payment stands. */
export function PaymentGatewayHandlerPage({ params }: ScreenProps<'PaymentGatewayHandlerPage'>) {
  const { stage, verify } = useGatewayPayment(params, leave);
  const { transactionId } = params;
  const isFocused = useIsFocused();
  const close = useCloseScreen();

  function leave() {
    // Opened across the two stacks, it has no page under it.
    if (NavigationService.openScreens().length > 1) close();
    else NavigationService.openAlone('AuthLoadingScreen');
    return true;
  }
  useBackPress(leave);

  useEffect(() => {
    if (stage.name !== 'verified' || !isFocused || transactionId === undefined) return;
    unconfirmedPayment.release(transactionId);
    openPaymentCompleted(transactionId);
  }, [stage, isFocused, transactionId]);

  if (stage.name !== 'stopped') {
    return (
      <View style={styles.page}>
        <LoadFrame
          status={stage.name === 'sheet' ? 'ready' : 'loading'}
          label="Please wait... verifying your payment"
          onRetry={verify}
          wayOut={{ label: 'Go back', onPress: leave }}
        />
      </View>
    );
  }
  return (
    <View style={[styles.page, styles.stopped]}>
      <Icon name="info" size={40} color={Theme.RED_TEXT} />
      <TextBolder role="alert" variant="title" style={styles.centred}>
        {stage.title}
      </TextBolder>
      {stage.text ? (
        <Text variant="lead" tone="muted" style={styles.centred}>
          {stage.text}
        </Text>
      ) : null}
      {stage.isPaid ? (
        <Button onPress={verify} containerStyle={styles.retry}>
          Try again
        </Button>
      ) : null}
      <LinkText onPress={leave}>Go back</LinkText>
    </View>
  );
}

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
