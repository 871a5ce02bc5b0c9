import { View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { LinkText, LogInInputWithErrorBlock, layout, Text, TextBolder } from '@/widgets';
import { ApplyLink, PromoLine, type PromoProps, PromoQuestion, PromoTrouble } from './promoParts';

/** The order summary's field for a code, and the code once it is applied. */
export function PromoCodeEntry({ promo, currencySymbol }: PromoProps) {
  if (promo.promotion) {
    return (
      <View>
        <PromoLine promo={promo} currencySymbol={currencySymbol}>
          <Text variant="body" tone="muted">
            Promo Code applied
          </Text>
        </PromoLine>
        <View style={layout.row}>
          <Icon name="check-circle-filled" color={Theme.POSITIVE_COLOR} />
          <TextBolder variant="body" style={layout.fill}>
            {promo.appliedCode}
          </TextBolder>
          <LinkText onPress={promo.remove}>Remove Code</LinkText>
        </View>
      </View>
    );
  }
  return (
    <PromoQuestion
      promo={promo}
      Field={LogInInputWithErrorBlock}
      placeholder="Enter a Promo Code"
      applyLabel="APPLY"
      onChangeText={promo.type}
    />
  );
}

/** A code that came with the order, and can be neither typed nor taken off. */
export function GivenPromoCode({ promo, currencySymbol }: PromoProps) {
  if (promo.promotion) {
    return (
      <PromoLine promo={promo} currencySymbol={currencySymbol}>
        <Text variant="body" tone="muted">
          Promo Code
        </Text>
      </PromoLine>
    );
  }
  if (!promo.isChecking && !promo.refusal && !promo.failure) return null;
  return (
    <View style={layout.row}>
      <View style={layout.fill}>
        <PromoTrouble promo={promo} />
      </View>
      {promo.refusal ? null : <ApplyLink promo={promo} label="APPLY" />}
    </View>
  );
}
