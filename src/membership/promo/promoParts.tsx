import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorLine, LinkText, Spinner, Text, ValueRow } from '@/widgets';
import type { PromoCode } from './usePromoCode';

export type PromoProps = { promo: PromoCode; currencySymbol: string };

/** A label, and at its right what the applied code takes off. */
export function PromoLine({ promo, currencySymbol, children }: PromoProps & { children: ReactNode }) {
  const amountOff = promo.promotion?.promotionAmount;
  const label = <View style={styles.label}>{children}</View>;
  return amountOff === undefined ? (
    label
  ) : (
    <ValueRow label={label}>{`- ${currencySymbol}${amountOff}`}</ValueRow>
  );
}

export function PromoQuestion({ promo }: { promo: PromoCode }) {
  return (
    <>
      <Text variant="body" tone="muted">
        Do you have a Promo Code?
      </Text>
      {promo.isOpen ? null : <LinkText onPress={promo.open}>Click here</LinkText>}
    </>
  );
}

/** A spinner while the code is checked, and nothing after a refusal. */
export function ApplyLink({ promo, label }: { promo: PromoCode; label: string }) {
  const link = promo.refusal ? null : <LinkText onPress={() => promo.apply()}>{label}</LinkText>;
  return <View style={styles.apply}>{promo.isChecking ? <Spinner /> : link}</View>;
}

export function PromoTrouble({ promo: { refusal, failure } }: { promo: PromoCode }) {
  const message = refusal ?? failure;
  return message ? <ErrorLine message={message} /> : null;
}

/** What the two fields for a code have in common. */
export const promoFieldOf = (promo: PromoCode) =>
  ({
    value: promo.text,
    isValid: !promo.refusal,
    errorMessage: '',
    onFocus: promo.clearRefusal,
    onSubmitEditing: () => promo.apply(),
    autoCapitalize: 'none',
    autoCorrect: false,
    returnKeyType: 'done',
    clearButtonMode: 'while-editing',
    style: styles.field,
  }) as const;

const styles = StyleSheet.create({
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  apply: { width: 56, height: 44, alignItems: 'center' },
  field: { flex: 1 },
});
