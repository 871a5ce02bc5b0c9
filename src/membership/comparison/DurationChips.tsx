import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder, Touchable } from '@/widgets';
import type { PlanPackage } from '../shared/packages';

type Props = { packages: PlanPackage[]; chosen: PlanPackage; onChoose: (chosen: PlanPackage) => void };

export function DurationChips({ packages, chosen, onChoose }: Props) {
  return (
    <View style={styles.block}>
      <TextBolder variant="note">Select duration</TextBolder>
      <View role="radiogroup" aria-label="Duration" style={styles.chips}>
        {packages.map((planPackage) => (
          <Touchable
            key={planPackage.pricingPlanId}
            role="radio"
            aria-checked={planPackage === chosen}
            onPress={() => onChoose(planPackage)}
            style={[styles.chip, planPackage === chosen && styles.chosen]}
          >
            <TextBolder variant="note" tone={planPackage === chosen ? 'link' : 'muted'}>
              {planPackage.month} Months
            </TextBolder>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Theme.SPACE_MEDIUM },
  chips: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  chip: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 22,
  },
  chosen: { borderColor: Theme.SECONDARY_COLOR, backgroundColor: Theme.BLUE_BACKGROUND },
});
