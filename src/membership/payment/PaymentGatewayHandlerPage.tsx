import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadUserDetails } from '@/services/account/api';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen, useOnFocus } from '@/services/navigation/screenHooks';
import { ifCharged, NOT_VERIFIED, payAtGateway, settle, useOpenOrders } from '@/services/payment/openOrders';
import { Icon, Theme } from '@/theme';
import { Button, EmptyState, LinkText, LoadFrame, layout, Text, TextBolder } from '@/widgets';

/** Lies under the gateway's sheet, which may close without a word, and then shows whether the payment is verified. */
export function PaymentGatewayHandlerPage({ params }: ScreenProps<'PaymentGatewayHandlerPage'>) {
  const { transactionId = '' } = params;
  const paid = useOpenOrders().find((order) => order.transactionId === transactionId && order.payment);
  const hasOpened = useRef(false);
  const close = useCloseScreen();

  function leave() {
    close();
    return true;
  }
  useBackPress(leave);

  const [look, isLooking] = useSubmitOnce(async () => {
    const isFirst = !hasOpened.current;
    hasOpened.current = true;
    const isSettled = isFirst
      ? await payAtGateway({ ...params, transactionId })
      : !paid || (await settle(paid));
    if (isSettled) leave();
    // A refused proof signs nobody out. This does, if the session is over.
    else inBackground(loadUserDetails(), 'Asking whether the session has ended');
  });
  const hasOrder = Boolean(params.razorPayOrderId || params.subscriptionId);
  useOnFocus(() => hasOrder && look());

  if (!hasOrder) {
    return (
      <EmptyState icon="wallet" text="There is nothing to pay.">
        <Button onPress={leave}>Go back</Button>
      </EmptyState>
    );
  }
  if (isLooking || !paid) {
    return (
      <View style={styles.page}>
        <LoadFrame
          status="loading"
          label={paid && 'Please wait... verifying your payment'}
          onRetry={look}
          wayOut={{ label: 'Go back', onPress: leave }}
        />
      </View>
    );
  }
  return (
    <View style={[styles.page, styles.stopped]}>
      <Icon name="info" size={40} color={Theme.RED_TEXT} />
      <TextBolder role="alert" variant="title" style={layout.centred}>
        {NOT_VERIFIED}
      </TextBolder>
      <Text variant="lead" tone="muted" style={layout.centred}>
        {ifCharged(paid)}
      </Text>
      <Button onPress={look} containerStyle={styles.retry}>
        Try again
      </Button>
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
  retry: { minWidth: 160, marginTop: Theme.SPACE_LARGE },
});
