import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/services/dates/DateUtils';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { rupees } from '@/services/money';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen, useIsInFront, useOnFocus } from '@/services/navigation/screenHooks';
import {
  ifCharged,
  NOT_VERIFIED,
  payOrSettle,
  setAside,
  useOpenOrders,
  whereToAsk,
} from '@/services/payment/openOrders';
import { showSnackBarMessage } from '@/services/snackBar';
import type { OpenOrder } from '@/services/storage/StorageUtils';
import { Icon, Theme } from '@/theme';
import { Button, confirm, LinkText, LoadFrame, Text, TextBolder } from '@/widgets';

/** Lies empty under the gateway's sheet. Of an order that is still open it says how it stands. */
export function PaymentGatewayHandlerPage({ params }: ScreenProps<'PaymentGatewayHandlerPage'>) {
  const { transactionId = '' } = params;
  const order = useOpenOrders().find((open) => open.transactionId === transactionId);
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  function leave() {
    // Opened across the two stacks, it has no page under it.
    const isAlone = isInFront() && NavigationService.openScreens().length === 1;
    if (isAlone) NavigationService.openAlone('AuthLoadingScreen');
    else close();
    return true;
  }
  useBackPress(leave);

  const [look, isLooking] = useSubmitOnce(async () => {
    if (await payOrSettle({ ...params, transactionId })) return;
    leave();
    if (params.goOn) showSnackBarMessage('', 'This is your earlier payment. No new one was started.');
  });
  useOnFocus(look);

  if (isLooking || !order) {
    const isUnderSheet = !order?.payment && (params.razorPayOrderId || params.subscriptionId);
    return (
      <View style={styles.page}>
        <LoadFrame
          status={isUnderSheet ? 'ready' : 'loading'}
          label="Please wait... verifying your payment"
          onRetry={look}
          wayOut={{ label: 'Go back', onPress: leave }}
        />
      </View>
    );
  }

  async function goOn(after: OpenOrder) {
    leave();
    await setAside(after);
    params.goOn?.();
  }

  const orderAnew = () =>
    confirm({
      title: 'Your earlier payment may still be confirmed, and you would pay twice. Place a new order?',
      answers: [{ label: 'NO' }, { label: 'YES', onPress: () => goOn(order) }],
    });
  const { title, text } = wordsFor(order);
  return (
    <View style={[styles.page, styles.stopped]}>
      <Icon name="info" size={40} color={Theme.RED_TEXT} />
      <TextBolder role="alert" variant="title" style={styles.centred}>
        {title}
      </TextBolder>
      <Text variant="lead" tone="muted" style={styles.centred}>
        {text}
      </Text>
      <Button onPress={look} containerStyle={styles.retry}>
        {order.payment ? 'Try again' : 'Check again'}
      </Button>
      {order.payment ? null : <LinkText onPress={() => goOn(order)}>I have not paid</LinkText>}
      {order.payment && !order.standing ? <LinkText onPress={orderAnew}>Place a new order</LinkText> : null}
      <LinkText onPress={leave}>Go back</LinkText>
    </View>
  );
}

function wordsFor(order: OpenOrder) {
  const { payment, standing, paymentDescription, payableAmount = 0, placedAt } = order;
  if (standing === 'refused') return { title: NOT_VERIFIED, text: ifCharged(order) };
  if (payment) {
    const promise = standing ? '' : 'You will not be charged again.\n\n';
    return {
      title: 'Your payment is not verified yet',
      text: `${promise}If it stays so: ${whereToAsk(order)}`,
    };
  }
  const bought = [paymentDescription, rupees(payableAmount / 100), formatDate(placedAt, 'DD MMM, hh:mm a')];
  return {
    title: 'Did you pay for your last order?',
    text: `${bought.filter(Boolean).join('\n')}\n\n${ifCharged(order)}`,
  };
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
