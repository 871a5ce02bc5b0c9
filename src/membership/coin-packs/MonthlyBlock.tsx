import { View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { RadioButton, SectionCard, Text, TextBolder, ValueRow } from '@/widgets';
import { PromoCodeWidget } from '../promo/PromoCodeWidget';
import { entryStyles, type ViewProps } from './entryParts';
import { monthlyBill } from './offerRules';

const DURATIONS = ['1 month', '12 months (₹ 400 per month - Save 20%)'];

/** The duration, code and bill of the monthly partnership plans. */
export function MonthlyBlock({ offer, purchase, currencySymbol }: ViewProps) {
  const { chosen, promo, activeIndex, select } = purchase;
  if (!chosen) return null;
  const { gst, total } = monthlyBill(chosen, promo.promotion?.promotionAmount);
  // During enrolment the free plan comes first.
  const firstPlace = offer.isInEnrolment ? 1 : 0;
  const gstLabel = (
    <View style={entryStyles.titleRow}>
      <Text variant="body" tone="muted">
        GST @ 18%
      </Text>
      <Icon name="help" size={18} color={Theme.MEDIUM_TXT_COLOR} />
    </View>
  );
  return (
    <SectionCard rounded>
      <ValueRow label={<TextBolder variant="subtitle">Starter Plan</TextBolder>}>
        <TextBolder variant="subtitle">{`${currencySymbol} ${chosen.actualAmount ?? ''}`}</TextBolder>
      </ValueRow>
      <View role="radiogroup" aria-label="Duration">
        {DURATIONS.map((duration, after) => {
          const place = firstPlace + after;
          return offer.entries[place] ? (
            <RadioButton key={duration} checked={place === activeIndex} onPress={() => select(place)}>
              {duration}
            </RadioButton>
          ) : null;
        })}
      </View>
      <PromoCodeWidget promo={promo} currencySymbol={currencySymbol} />
      <ValueRow label={gstLabel}>{`${currencySymbol} ${gst}`}</ValueRow>
      <View testID="order-total" aria-live="polite">
        <ValueRow label="Total:" isTotal>{`${currencySymbol} ${total}`}</ValueRow>
      </View>
    </SectionCard>
  );
}
