import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Theme } from '@/theme';
import { TextBolder } from '../text/Text';

const TONES = {
  grey: { fill: Theme.OFF_WHITE_COLOR, color: Theme.MEDIUM_TXT_COLOR },
  orange: { fill: Theme.ORANGE_COLOR, color: Theme.WHITE_COLOR },
  green: { fill: Theme.PRIMARY_COLOR, color: Theme.WHITE_COLOR },
  red: { fill: Theme.NEGETIVE_COLOR, color: Theme.WHITE_COLOR },
  blue: { fill: Theme.SECONDARY_COLOR, color: Theme.WHITE_COLOR },
  paleGreen: { fill: Theme.GREEN_BACKGROUND, color: Theme.GREEN_TEXT },
  paleRed: { fill: Palette.paleRed, color: Theme.ERROR_TEXT_COLOR },
  paleBlue: { fill: Theme.BLUE_BACKGROUND, color: Theme.BLUE_TEXT },
};

export type PillProps = {
  label: string;
  tone?: keyof typeof TONES | { fill: string; color: string };
  /** Beside a name in a list's row. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A status or a kind, in a word or two. In a column it stretches, unless `style` aligns it. */
export function Pill({ label, tone = 'grey', small, style }: PillProps) {
  const { fill, color } = typeof tone === 'string' ? TONES[tone] : tone;
  return (
    <View style={[styles.pill, small ? styles.small : styles.regular, { backgroundColor: fill }, style]}>
      <TextBolder
        variant={small ? 'tag' : 'caption'}
        maxFontSizeMultiplier={small ? 1.3 : undefined}
        style={{ color }}
      >
        {label}
      </TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { maxWidth: '100%', borderRadius: 11 },
  regular: { paddingHorizontal: 10, paddingVertical: 2 },
  small: { paddingHorizontal: Theme.SPACE_MEDIUM },
});
