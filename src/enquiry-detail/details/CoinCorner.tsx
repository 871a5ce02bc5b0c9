import { StyleSheet, View } from 'react-native';
import { AppIcon, Theme } from '@/theme';
import { Pill, Text, TextBolder } from '@/widgets';
import { contactPrice } from '../records/contactPrice';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import { HigherPriceHint } from './HigherPriceHint';

/** The price of contacting, beside the title of the details. */
export function CoinCorner({ detail }: { detail: EnquiryDetail }) {
  const { isFree, isPrimeNeed, coins, coinsCount, actualCoins, showDynamicPriceCoins, showBottomText } =
    detail;
  if (isFree && isPrimeNeed) return <Pill label="Free" tone="green" />;
  if (!coins || coinsCount === undefined) return null;
  const price = contactPrice(detail);
  const isReduced = price !== coinsCount;

  return (
    <View style={styles.corner}>
      <View style={styles.row}>
        <AppIcon name="coins" size={15} color={Theme.LIGHT_TXT_COLOR} />
        <Text variant="caption" tone="muted" style={styles.text}>
          {isReduced ? <TextBolder style={styles.reduced}>{price} </TextBolder> : null}
          <TextBolder style={isReduced && styles.struck}>{coinsCount}</TextBolder> coins required
          {showDynamicPriceCoins && showBottomText ? '*' : ''}
        </Text>
      </View>
      {showDynamicPriceCoins && !showBottomText ? (
        <HigherPriceHint actualCoins={actualCoins} style={styles.higher} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { maxWidth: '100%', alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, lineHeight: 22 },
  reduced: { color: Theme.GREEN_TEXT },
  struck: { color: Theme.LIGHT_TXT_COLOR, textDecorationLine: 'line-through' },
  higher: { marginVertical: -12 },
});
