import { Image, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { Icon, Pictures, Theme } from '@/theme';
import { Button, layout, PaymentNotice, PopupCard, Text } from '@/widgets';
import type { PaymentStart } from './useStartPayment';

type PayButtonProps = { label: string; onPress: () => void; isSubmitting: boolean; disabled?: boolean };

export function PayButton({ label, ...button }: PayButtonProps) {
  return (
    <View style={styles.pay}>
      <PaymentNotice />
      <Button {...button} containerStyle={styles.button}>
        {label}
      </Button>
    </View>
  );
}

export function SecurePayments() {
  if (isIos()) return null;
  return (
    <View style={styles.secure}>
      <View style={styles.promise}>
        <Icon name="lock" size={16} color={Theme.TEXT_LIGHT_COLOR} />
        <Text variant="caption" tone="faint">
          100% SECURE PAYMENTS
        </Text>
      </View>
      <Image source={Pictures.payment_banner} resizeMode="contain" style={styles.banner} />
    </View>
  );
}

export function PaymentErrorDialog({ payment: { refusal, clearRefusal } }: { payment: PaymentStart }) {
  return (
    <PopupCard visible={refusal !== undefined} label="Payment error" onClose={clearRefusal}>
      <Text variant="lead" style={layout.centred}>
        {refusal || 'There was an error while initiating this payment. Please try again.'}
      </Text>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  pay: { gap: Theme.SPACE_MEDIUM, marginTop: Theme.SPACE_SMALL },
  button: { minHeight: 48 },
  secure: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  promise: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  banner: { width: '100%', height: 32 },
});
