import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { Icon, Theme } from '@/theme';
import { Text, TextBolder, Touchable } from '@/widgets';
import { type MembershipPlan, packagesOfTier } from '../shared/api';
import { useBenefitPopup } from '../shared/BenefitPopup';
import { HOME_CURRENCY, pricePerMonth, tierTitle } from '../shared/packages';
import { FEATURES, TIERS } from './features';

type Props = {
  plans: MembershipPlan;
  selectedPlan: string;
  onSelect: (tier: string) => void;
  showBenefits: boolean;
  onMoreBenefits: () => void;
};

export function ComparisonTable({ plans, selectedPlan, onSelect, showBenefits, onMoreBenefits }: Props) {
  const symbol = useAccount().currencySymbol || HOME_CURRENCY;
  const { popup, explain } = useBenefitPopup();

  const row = (key: string, label: ReactNode, cellOf?: (tier: string, place: number) => ReactNode) => (
    <View key={key} style={styles.row}>
      <View style={styles.label}>{label}</View>
      {TIERS.map((tier, place) => (
        <View key={tier} style={[styles.cell, tier === selectedPlan && styles.selected]}>
          {cellOf?.(tier, place)}
        </View>
      ))}
    </View>
  );

  const moreBenefits = (
    <Touchable onPress={onMoreBenefits} style={[styles.press, styles.more]}>
      <TextBolder variant="caption" tone="link">
        More Benefits
      </TextBolder>
      <Icon name="angle-double-right" size={14} color={Theme.SECONDARY_COLOR} style={styles.downward} />
    </Touchable>
  );

  return (
    <View>
      {row('tiers', null, (tier) => (
        <TierHead tier={tier} symbol={symbol} price={pricePerMonth(packagesOfTier(plans, tier)[0])} />
      ))}
      {FEATURES.filter(({ isFurther }) => showBenefits || !isFurther).map((feature) =>
        row(
          feature.label,
          <Touchable onPress={() => explain(feature)} style={styles.press}>
            <Text variant="caption">{feature.label}</Text>
          </Touchable>,
          (tier, place) => <Cell tier={tier} value={feature.cells[place]} />,
        ),
      )}
      {showBenefits ? null : row('more', moreBenefits)}
      {row('choice', <TextBolder variant="note">Select a Plan</TextBolder>, (tier) => (
        <Touchable
          role="checkbox"
          label={tierTitle(tier)}
          aria-checked={tier === selectedPlan}
          onPress={() => onSelect(tier)}
          style={styles.box}
        >
          <Icon
            name={tier === selectedPlan ? 'checkbox-checked-filled' : 'checkbox'}
            size={26}
            color={tier === selectedPlan ? Theme.SECONDARY_COLOR : Theme.LIGHT_TXT_COLOR}
          />
        </Touchable>
      ))}
      {popup}
    </View>
  );
}

/** Larger prices would run into each other. */
const LARGEST_HEAD = 1.1;

function TierHead({ tier, symbol, price }: { tier: string; symbol: string; price: number | undefined }) {
  return (
    <View accessible style={styles.head}>
      <TextBolder variant="caption" maxFontSizeMultiplier={LARGEST_HEAD}>
        {tierTitle(tier)}
      </TextBolder>
      <TextBolder variant="subtitle" maxFontSizeMultiplier={LARGEST_HEAD}>
        {price === undefined ? '-' : symbol + price}
      </TextBolder>
      <Text variant="tag" tone="muted" maxFontSizeMultiplier={LARGEST_HEAD}>
        Per month
      </Text>
    </View>
  );
}

function Cell({ tier, value }: { tier: string; value: boolean | string | undefined }) {
  if (typeof value === 'string') return <TextBolder variant="note">{value}</TextBolder>;
  return (
    <View accessible role="img" aria-label={`${value ? 'In' : 'Not in'} ${tierTitle(tier)}`}>
      <Icon name={value ? 'check' : 'minus'} color={value ? Theme.POSITIVE_COLOR : Theme.LIGHT_TXT_COLOR} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: Theme.HAIRLINE_COLOR },
  label: { flex: 1, justifyContent: 'center', paddingRight: Theme.SPACE_SMALL },
  cell: { width: '20%', alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: Theme.BLUE_BACKGROUND },
  head: { alignItems: 'center', paddingVertical: Theme.SPACE_MEDIUM },
  press: { minHeight: 44, justifyContent: 'center', paddingVertical: 6 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: Theme.SPACE_SMALL },
  downward: { transform: [{ rotate: '90deg' }] },
  box: { width: '100%', minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
