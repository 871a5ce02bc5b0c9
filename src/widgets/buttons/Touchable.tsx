import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable, type PressableProps } from '@/platform/controls/press';
import { Theme } from '@/theme';
import { keyboardPress } from './keyboardPress';

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  onPress?: () => void;
  /** What a screen reader says; without it, the texts inside. */
  label?: string;
  /** "dim" suits buttons, "highlight" rows. */
  feedback?: keyof typeof pressedLooks;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Anything that can be pressed. A row that holds buttons of its own takes `role="link"`, because a
 * browser allows no button inside a button.
 */
export function Touchable({
  onPress,
  label,
  feedback = 'dim',
  role = 'button',
  style,
  ...props
}: TouchableProps) {
  const press = onPress && (() => onPress());
  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={press}
      {...keyboardPress(role, props.disabled ? undefined : press)}
      {...props}
      style={({ pressed }) => [style, pressed && pressedLooks[feedback]]}
    />
  );
}

/**
 * For pressable lines that stand one under the other. Their touch areas take real room: one that is
 * enlarged by a negative margin lies over its neighbour, and takes that one's taps.
 */
export const touchLine: ViewStyle = {
  minWidth: 44,
  maxWidth: '100%',
  minHeight: 36,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 6,
};

const pressedLooks = StyleSheet.create({
  dim: { opacity: 0.6 },
  highlight: { backgroundColor: Theme.UNDERLAY_COLOR },
  none: {},
});
