import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { plainText, Text, TextBolder, Touchable } from '@/widgets';
import type { PromotionItem } from './packages';

type Props = {
  promotion: PromotionItem;
  isApplied: boolean;
  onApply: () => void;
};

/** One offer. Span tags cut its text into an amount, a condition and a label. */
export function PromoBanner({ promotion, isApplied, onApply }: Props) {
  const pieces = (promotion.textOnPricingBanner ?? '').split(/<\/?span[^<>]*>/).filter(Boolean);
  const [amount, ...terms] = pieces.slice(0, 3).map((piece) => plainText(piece).trim());
  const action = isApplied ? 'Applied' : 'Apply';
  return (
    <View style={styles.banner}>
      <Text variant="note" tone="muted" style={styles.words}>
        <TextBolder variant="body" tone="error">
          {amount}
        </TextBolder>{' '}
        {terms.join(' ')}
      </Text>
      <Touchable label={`${action} ${promotion.promotionCode}`} onPress={onApply} style={styles.action}>
        {isApplied ? <Icon name="check" size={16} color={Theme.GREEN_TEXT} /> : null}
        <TextBolder variant="body" tone="link" style={isApplied && styles.applied}>
          {action}
        </TextBolder>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Theme.PRO,
    borderRadius: 8,
    backgroundColor: Theme.PALE_YELLOW_COLOR,
  },
  words: { flex: 1, paddingVertical: Theme.SPACE_MEDIUM },
  action: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingHorizontal: Theme.SPACE_LARGE,
  },
  applied: { color: Theme.GREEN_TEXT },
});
