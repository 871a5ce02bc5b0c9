import { StyleSheet, View } from 'react-native';
import { DateField } from '@/platform/controls/DateField';
import { clock } from '@/services/clock';
import { AppIcon, Theme } from '@/theme';
import { Input, layout } from '@/widgets';
import { dateTextOf, NO_EXPIRY } from './boostRules';

/** The first date comes from the calendar; after that it can be typed too. */
export function EndDateField({ value, onChange }: { value: string; onChange: (dateText: string) => void }) {
  return (
    <View style={styles.line}>
      <Input
        label="Boost Vel Score until"
        value={value}
        editable={value !== NO_EXPIRY}
        onChangeText={(typed) => onChange(typed || NO_EXPIRY)}
        style={layout.fill}
      />
      <View style={styles.calendar}>
        <AppIcon name="calendar" size={22} color={Theme.SECONDARY_COLOR} />
        <DateField
          label="Pick the last day"
          mode="date"
          value={undefined}
          startAt={clock.date()}
          onChange={(date) => onChange(dateTextOf(date))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: Theme.SPACE_MEDIUM },
  calendar: {
    width: 48,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
});
