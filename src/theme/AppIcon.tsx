import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { type GlyphName, glyphCodes, ICON_FONT_FAMILY } from './glyphCodes';
import { Theme } from './Theme';

type Props = {
  name: GlyphName;
  size?: number;
  color?: string;
  /** Wins over `size` and `color`. */
  style?: StyleProp<TextStyle>;
};

/** A glyph of the app's own icon font. It is decoration, which screen readers skip: to press it, take an `IconButton`. */
export function AppIcon({ name, size = Theme.FONT_SIZE_LARGE, color = Theme.DARK_TXT_COLOR, style }: Props) {
  if (!hasIcon(name)) {
    if (__DEV__) console.warn(`The icon font has no glyph "${name}"`);
    return null;
  }
  return (
    <Text aria-hidden allowFontScaling={false} style={[styles.glyph, { fontSize: size, color }, style]}>
      {String.fromCodePoint(glyphCodes[name])}
    </Text>
  );
}

/** For names that come from the server. */
export function hasIcon(name: string): name is GlyphName {
  return Object.hasOwn(glyphCodes, name);
}

AppIcon.hasIcon = hasIcon;

const styles = StyleSheet.create({
  glyph: {
    fontFamily: ICON_FONT_FAMILY,
    fontWeight: 'normal',
    fontStyle: 'normal',
    includeFontPadding: false,
    userSelect: 'none',
  },
});
