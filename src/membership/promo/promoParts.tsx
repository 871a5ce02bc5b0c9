import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { ErrorLine, LinkText, type LogInInputWithErrorBlock, Spinner, Text, ValueRow } from '@/widgets';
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

type QuestionProps = {
  promo: PromoCode;
  Field: typeof LogInInputWithErrorBlock;
  placeholder: string;
  applyLabel: string;
  onChangeText: (typed: string) => void;
};

/** Asks for a code while none is applied. A refusal shows also where the field is closed. */
export function PromoQuestion({ promo, Field, applyLabel, ...field }: QuestionProps) {
  // Only then: the field also comes back when a code is removed or another plan is chosen.
  const [isPressed, setPressed] = useState(false);
  const open = () => {
    setPressed(true);
    promo.open();
  };
  return (
    <View style={styles.question}>
      <View style={styles.label}>
        <Text variant="body" tone="muted">
          Do you have a Promo Code?
        </Text>
        {promo.isOpen ? null : <LinkText onPress={open}>Click here</LinkText>}
      </View>
      {promo.isOpen ? (
        <View style={styles.entry}>
          <Field
            {...field}
            autoFocus={isPressed}
            value={promo.text}
            isValid={!promo.refusal}
            onFocus={promo.clearRefusal}
            onSubmitEditing={() => promo.apply()}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            clearButtonMode="while-editing"
            style={styles.field}
          />
          <ApplyLink promo={promo} label={applyLabel} />
        </View>
      ) : null}
      <PromoTrouble promo={promo} />
    </View>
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

const styles = StyleSheet.create({
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  question: { gap: Theme.SPACE_SMALL },
  entry: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  apply: { width: 56, height: 44, alignItems: 'center' },
  field: { flex: 1 },
});
