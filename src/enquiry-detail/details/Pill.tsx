import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';

const TONES = {
  grey: { fill: Theme.OFF_WHITE_COLOR, color: Theme.MEDIUM_TXT_COLOR },
  orange: { fill: Theme.ORANGE_COLOR, color: Theme.WHITE_COLOR },
  green: { fill: Theme.PRIMARY_COLOR, color: Theme.WHITE_COLOR },
  red: { fill: Theme.NEGETIVE_COLOR, color: Theme.WHITE_COLOR },
};

export type PillProps = { label: string; tone?: keyof typeof TONES; style?: StyleProp<ViewStyle> };

export function Pill({ label, tone = 'grey', style }: PillProps) {
  const { fill, color } = TONES[tone];
  return (
    <View style={[styles.pill, { backgroundColor: fill }, style]}>
      <TextBolder style={[styles.label, { color }]}>{label}</TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { maxWidth: '100%', paddingHorizontal: 10, borderRadius: 11 },
  label: { marginBottom: 0, fontSize: Theme.FONT_SIZE_SMALL },
});
