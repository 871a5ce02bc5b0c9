import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { type FieldHandle, figureField, PriceInput, Text, TextBolder } from '@/widgets';

export type PriceRange = { min: number; max: number };

type Props = {
  price: string;
  onChange: (price: string) => void;
  error: string | undefined;
  symbol: string;
  range: PriceRange | undefined;
  topicName: string | undefined;
  ref: Ref<FieldHandle>;
};

export function PriceBlock({ price, onChange, error, symbol, range, topicName = '', ref }: Props) {
  const { min = 0, max = 0 } = range ?? {};
  const typical = min === max ? `${symbol} ${min}` : `${symbol} ${min} - ${symbol} ${max}`;
  return (
    <View style={styles.block}>
      <View>
        <TextBolder variant="lead">How do you charge?</TextBolder>
        <Text variant="note" tone="muted">
          This can be changed later
        </Text>
      </View>
      <PriceInput
        ref={ref}
        placeholder="Enter Price"
        tutorCurrencyCode={symbol}
        unit="per hour"
        {...figureField(price, onChange)}
        keyboardType="number-pad"
        isValid={error === undefined}
        errorMessage={error}
      />
      {min !== 0 || max !== 0 ? (
        <Text
          variant="note"
          tone="muted"
        >{`Typically tutors charge ${typical} per hour for ${topicName}`}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Theme.SPACE_MEDIUM } });
