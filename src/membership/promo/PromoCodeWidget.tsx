import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { KitColors, PromoCodeInputWithErrorBlock, Text, TextBolder } from '@/widgets';
import { RemoveLink } from '../shared/RemoveLink';
import {
  ApplyLink,
  PromoLine,
  type PromoProps,
  PromoQuestion,
  PromoTrouble,
  promoFieldOf,
} from './promoParts';

/** The compact block for a code on the partnership plans. It asks the server at every letter typed. */
export function PromoCodeWidget({ promo, currencySymbol }: PromoProps) {
  if (promo.promotion) {
    return (
      <View>
        <PromoLine promo={promo} currencySymbol={currencySymbol}>
          <Text variant="body" tone="muted">
            Promo Code applied
          </Text>
          <TextBolder variant="caption" style={styles.code}>
            {promo.appliedCode}
          </TextBolder>
        </PromoLine>
        <RemoveLink label="Remove Code" onPress={promo.remove} />
      </View>
    );
  }
  return (
    <View style={styles.entry}>
      <PromoLine promo={promo} currencySymbol={currencySymbol}>
        <PromoQuestion promo={promo} />
      </PromoLine>
      {promo.isOpen ? (
        <View style={styles.row}>
          <PromoCodeInputWithErrorBlock
            placeholder="Enter Promo Code"
            onChangeText={(typed) => (typed.trim() ? promo.apply(typed) : promo.remove())}
            {...promoFieldOf(promo)}
          />
          <ApplyLink promo={promo} label="Apply" />
        </View>
      ) : null}
      <PromoTrouble promo={promo} />
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: Theme.SPACE_SMALL },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  code: {
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: KitColors.promoBorder,
    borderRadius: Theme.BORDER_RADIUS,
  },
});
