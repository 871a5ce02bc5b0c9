import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette } from '@/theme';
import { TextBolder } from '@/widgets';

export function DayChip({ day, style }: { day: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.chip}>
        <TextBolder variant="caption" style={styles.day}>
          {day}
        </TextBolder>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: 8 },
  chip: { paddingHorizontal: 12, borderRadius: 999, backgroundColor: Palette.paleGrey },
  day: { lineHeight: 22 },
});
