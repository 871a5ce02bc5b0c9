import { Children, type ReactNode, type Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Palette, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

const GLYPHS = {
  checkbox: { on: 'checkbox-checked-filled', off: 'checkbox', size: 24 },
  radio: { on: 'circle', off: 'circle', size: 20 },
} as const;

type ChoiceRowProps = {
  role: keyof typeof GLYPHS;
  checked: boolean;
  onPress?: () => void;
  disabled?: boolean;
  label?: string;
  color?: string;
  offColor?: string;
  size?: number;
  glyphLast?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Words, and links among them, are drawn as the label. */
  children?: ReactNode;
  ref?: Ref<View>;
};

/** A box or a circle with its label, as one thing to press. It keeps no state. */
export function ChoiceRow({
  checked,
  color = Palette.tick,
  offColor = Theme.LIGHT_TXT_COLOR,
  size,
  glyphLast,
  style,
  children,
  ...row
}: ChoiceRowProps) {
  const glyphs = GLYPHS[row.role];
  const glyph = (
    <View>
      <Icon
        name={checked ? glyphs.on : glyphs.off}
        size={size ?? glyphs.size}
        color={checked ? color : offColor}
      />
      {checked && row.role === 'radio' ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
    </View>
  );
  const isText = Children.toArray(children).some((child) => typeof child === 'string');
  return (
    <Touchable {...row} aria-checked={checked} style={[choiceStyles.row, style]}>
      {glyphLast ? null : glyph}
      {isText ? (
        <Text variant="body" tone={row.disabled ? 'faint' : undefined} style={choiceStyles.label}>
          {children}
        </Text>
      ) : (
        children
      )}
      {glyphLast ? glyph : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', inset: 5.5, borderRadius: 5 },
});

export const choiceStyles = StyleSheet.create({
  row: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 6,
  },
  label: { flexGrow: 1, flexShrink: 1, marginBottom: 0 },
});
