import { StyleSheet, View } from 'react-native';
import { rupees } from '@/services/money';
import { Fonts, Icon, Theme } from '@/theme';
import { DetailItem, layout, Text, Touchable } from '@/widgets';
import type { BookingPricingPlan } from '../api';

type Props = {
  pricingType: string | undefined;
  plans: BookingPricingPlan[];
  chosen: BookingPricingPlan;
  onChoose: (plan: BookingPricingPlan) => void;
};

/** Hourly pricing offers a choice; the other two have one plan. */
export function FeePlans({ pricingType, plans, chosen, onChoose }: Props) {
  const listPrice = rupees(chosen.withOutDiscountAmount);
  switch (pricingType) {
    case 'PER_HOUR':
      return (
        <DetailItem label="How many classes would you like?">
          <View role="radiogroup" aria-label="Number of classes">
            {plans.map((plan, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: ids may repeat, and the rows keep no state
              <HourlyPlan key={place} plan={plan} isChosen={plan === chosen} onPress={() => onChoose(plan)} />
            ))}
          </View>
        </DetailItem>
      );
    case 'PER_MONTH':
      return (
        <>
          <DetailItem label="Price per month">{listPrice}</DetailItem>
          <DetailItem label="No of Classes">{chosen.numberOfClasses?.toString()}</DetailItem>
        </>
      );
    case 'PER_COURSE':
      return (
        <>
          <DetailItem label="Price per course">{listPrice}</DetailItem>
          <DetailItem label="Total hours">{chosen.numberOfHours?.toString()}</DetailItem>
        </>
      );
    default:
      return null;
  }
}

function HourlyPlan({
  plan,
  isChosen,
  onPress,
}: {
  plan: BookingPricingPlan;
  isChosen: boolean;
  onPress: () => void;
}) {
  const { numberOfClasses = '', withDiscountAmount, withOutDiscountAmount, discountPercentage } = plan;
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.plan, isChosen && styles.chosenPlan]}
    >
      <Icon name="check" size={18} color={isChosen ? Theme.SECONDARY_COLOR : Theme.TRANSPARENT} />
      <View style={styles.prices}>
        <Text variant="body" style={[layout.shrink, isChosen && styles.chosenText]}>
          {`${numberOfClasses} Classes  ( ${rupees(withDiscountAmount)} )`}
        </Text>
        {withOutDiscountAmount === withDiscountAmount ? null : (
          <Text variant="caption" tone="faint" style={styles.struck}>
            {rupees(withOutDiscountAmount)}
          </Text>
        )}
        {discountPercentage ? (
          <Text variant="caption" style={styles.saving}>
            -{discountPercentage}%
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  plan: {
    minHeight: 48,
    marginTop: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_MEDIUM,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    borderWidth: 1,
    borderColor: Theme.DISABLE,
    borderRadius: 8,
  },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  chosenPlan: { borderColor: Theme.SECONDARY_COLOR, backgroundColor: Theme.BLUE_BACKGROUND },
  chosenText: { fontFamily: Fonts.medium, color: Theme.SECONDARY_COLOR },
  struck: { textDecorationLine: 'line-through', textDecorationColor: Theme.NEGETIVE_COLOR },
  saving: { color: Theme.GREEN_TEXT },
});
