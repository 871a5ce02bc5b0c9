import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { InfoPopover, Text } from '@/widgets';

type Props = { actualCoins: number | undefined; style?: StyleProp<ViewStyle> };

/** Beside a price that demand has raised above `actualCoins`. */
export function HigherPriceHint({ actualCoins, style }: Props) {
  const usualPrice =
    actualCoins === undefined ? 'the usual price' : `the usual price of ${actualCoins} coins`;
  return (
    <InfoPopover
      label="Higher Price"
      size={15}
      style={style}
      text={`Coins required are higher than ${usualPrice}, as such enquiries are in high demand from Tutors.`}
    >
      <Text variant="caption" tone="error" style={styles.text}>
        Higher Price
      </Text>
    </InfoPopover>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, lineHeight: 22 },
});
