import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { minuteText } from '@/services/dates/classTimes';
import { Theme } from '@/theme';
import { Text, Touchable } from '@/widgets';
import { BOTTOM_MARGIN, TOP_MARGIN, topOf } from './CalendarUtil';

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const labelOf = (hour: number) => minuteText(hour * 60, 'ha');

// Both are the same for every day, so a change of day need not draw them again.

export const HourLabels = memo(function HourLabels() {
  return (
    <View aria-hidden style={styles.labels}>
      {[...HOURS, 24].map((hour) => (
        <Text
          key={hour}
          variant="tag"
          tone="muted"
          allowFontScaling={false}
          style={[styles.label, { top: topOf(hour * 60) - 9 }]}
        >
          {hour < 24 ? labelOf(hour) : '12 am'}
        </Text>
      ))}
    </View>
  );
});

type Props = { onPressHour?: (hour: number) => void };

export const HourRows = memo(function HourRows({ onPressHour }: Props) {
  return (
    <View style={styles.rows}>
      {HOURS.map((hour) => (
        <CalendarHourRow key={hour} hour={hour} onPressHour={onPressHour} />
      ))}
      <View style={styles.midnight} />
    </View>
  );
});

function CalendarHourRow({ hour, onPressHour }: Props & { hour: number }) {
  if (!onPressHour) return <View style={styles.row} />;
  return (
    <Touchable
      label={`Add a class at ${labelOf(hour)}`}
      feedback="highlight"
      onPress={() => onPressHour(hour)}
      style={styles.row}
    />
  );
}

const line = { borderTopWidth: 1, borderColor: Theme.OFF_WHITE_COLOR };
const styles = StyleSheet.create({
  labels: { width: '10%' },
  label: { position: 'absolute', left: 0, right: 0, textAlign: 'center' },
  rows: { paddingTop: TOP_MARGIN },
  row: { ...line, height: 60, borderLeftWidth: 1 },
  midnight: { ...line, height: BOTTOM_MARGIN },
});
