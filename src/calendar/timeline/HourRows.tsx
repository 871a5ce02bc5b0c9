import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { minuteText } from '@/services/dates/classTimes';
import { Theme } from '@/theme';
import { Text, Touchable } from '@/widgets';
import { BOTTOM_MARGIN, TOP_MARGIN } from './CalendarUtil';

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

type Props = { onPressHour?: (hour: number) => void };

/** The same for every day, so a change of day need not draw them again. */
export const HourRows = memo(function HourRows({ onPressHour }: Props) {
  return (
    <View style={styles.rows}>
      {HOURS.map((hour) => (
        <CalendarHourRow key={hour} hour={hour} onPressHour={onPressHour} />
      ))}
      <View style={styles.midnight}>
        <HourLabel text="12 am" />
        <View style={[styles.cell, styles.lastLine]} />
      </View>
    </View>
  );
});

function CalendarHourRow({ hour, onPressHour }: Props & { hour: number }) {
  const label = minuteText(hour * 60, 'ha');
  return (
    <View style={styles.row}>
      <HourLabel text={label} />
      {onPressHour ? (
        <Touchable
          label={`Add a class at ${label}`}
          feedback="highlight"
          onPress={() => onPressHour(hour)}
          style={styles.cell}
        />
      ) : (
        <View style={styles.cell} />
      )}
    </View>
  );
}

const HourLabel = ({ text }: { text: string }) => (
  <Text aria-hidden variant="tag" tone="muted" allowFontScaling={false} style={styles.label}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  rows: { paddingTop: TOP_MARGIN },
  row: { height: 60, flexDirection: 'row' },
  midnight: { height: BOTTOM_MARGIN, flexDirection: 'row' },
  label: { width: '10%', top: -9, textAlign: 'center' },
  cell: { flex: 1, borderTopWidth: 1, borderLeftWidth: 1, borderColor: Theme.OFF_WHITE_COLOR },
  lastLine: { borderLeftWidth: 0 },
});
