import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { RadioButton, Text, TextBolder } from '@/widgets';
import { HOME_CURRENCY, type PlanPackage } from './packages';

type Props = {
  packages: PlanPackage[];
  chosenId: Id | undefined;
  onChoose: (chosen: PlanPackage, place: number) => void;
  /** Stands under the duration, such as the coins. */
  detailOf?: (planPackage: PlanPackage) => string | undefined;
  /** In place of the price in rupees. */
  priceOf?: (planPackage: PlanPackage) => ReactNode;
};

/** The durations of one tier, of which one is chosen. */
export function PackageRows({ packages, chosenId, onChoose, detailOf, priceOf }: Props) {
  return (
    <View role="radiogroup" aria-label="Duration">
      {packages.map((planPackage, place) => (
        <RadioButton
          key={planPackage.pricingPlanId}
          checked={planPackage.pricingPlanId === chosenId}
          color={Theme.PRIMARY_COLOR}
          onPress={() => onChoose(planPackage, place)}
          containerStyle={styles.row}
        >
          <View style={styles.duration}>
            <TextBolder variant="body">{planPackage.month} months</TextBolder>
            {detailOf?.(planPackage) ? (
              <Text variant="caption" tone="muted">
                {detailOf(planPackage)}
              </Text>
            ) : null}
          </View>
          {priceOf?.(planPackage) ?? <OfferPrice planPackage={planPackage} />}
        </RadioButton>
      ))}
    </View>
  );
}

/** A package's price, after its price before the offer, struck through. */
export function OfferPrice({
  planPackage,
  prefix = HOME_CURRENCY,
}: {
  planPackage: PlanPackage;
  prefix?: string;
}) {
  const { amount = '', promoOfferAmount } = planPackage;
  return (
    <View style={styles.prices}>
      {promoOfferAmount && promoOfferAmount !== '0' ? (
        <Text variant="note" tone="faint" style={styles.struck}>
          {prefix + promoOfferAmount}
        </Text>
      ) : null}
      <TextBolder variant="subtitle">{prefix + amount}</TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, borderBottomWidth: 1, borderBottomColor: Theme.HAIRLINE_COLOR },
  duration: { flexGrow: 1 },
  // The old price stands above the price where large letters leave no room beside it.
  prices: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: Theme.SPACE_MEDIUM,
  },
  struck: { textDecorationLine: 'line-through' },
});
