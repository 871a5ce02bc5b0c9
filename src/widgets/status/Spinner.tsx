import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { Text } from '../text/Text';

type SpinnerProps = { color?: string; size?: number; bgColor?: string; style?: StyleProp<ViewStyle> };

/** Fills its container and turns in the middle of it. */
export function Spinner({
  color = Theme.SECONDARY_COLOR,
  size = 20,
  bgColor = Theme.TRANSPARENT,
  style,
}: SpinnerProps) {
  return (
    <View style={[styles.fill, style, { backgroundColor: bgColor }]}>
      <ActivityIndicator accessible role="progressbar" aria-label="Loading" color={color} size={size} />
    </View>
  );
}

export function SpinnerWithLabel({ label, style }: { label?: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.fill, style]}>
      <Spinner size={30} style={styles.aboveLabel} />
      {label ? <Text style={styles.label}>{label}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  aboveLabel: { flexGrow: 0 },
  label: { marginTop: 12, paddingHorizontal: 24, textAlign: 'center', color: Theme.MEDIUM_TXT_COLOR },
});
