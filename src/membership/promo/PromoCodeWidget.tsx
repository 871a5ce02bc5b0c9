import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { PromoCodeInputWithErrorBlock, Text, TextBolder } from '@/widgets';
import { RemoveLink } from '../shared/RemoveLink';
import { PromoLine, type PromoProps, PromoQuestion } from './promoParts';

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
    <PromoQuestion
      promo={promo}
      Field={PromoCodeInputWithErrorBlock}
      placeholder="Enter Promo Code"
      applyLabel="Apply"
      onChangeText={(typed) => (typed ? promo.apply(typed) : promo.remove())}
    />
  );
}

const styles = StyleSheet.create({
  code: {
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: Palette.promoBorder,
    borderRadius: Theme.BORDER_RADIUS,
  },
});
