import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from '../text/Text';

type BadgeProps = {
  count: number | null | undefined;
  /** A larger count shows as "99+". */
  max?: number;
  /** What a screen reader says, where the control around it does not name the count. */
  label?: string;
  color?: string;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** A count in a pill; nothing for none. */
export function Badge({
  count,
  max = 99,
  label,
  color = Theme.NEGETIVE_COLOR,
  textColor = Theme.WHITE_COLOR,
  style,
}: BadgeProps) {
  if (!count || count < 0) return null;
  return (
    <View
      role={label ? 'img' : undefined}
      aria-label={label}
      style={[styles.pill, { backgroundColor: color }, style]}
    >
      <TextBolder maxFontSizeMultiplier={1.4} style={[styles.count, { color: textColor }]}>
        {count > max ? `${max}+` : count}
      </TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { minWidth: 18, paddingHorizontal: 5, borderRadius: 999, alignItems: 'center' },
  count: { marginBottom: 0, fontSize: Theme.FONT_SIZE_BADGE, lineHeight: 18 },
});
