import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, shade, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';

type CardProps = {
  children?: ReactNode;
  onPress?: () => void;
  /** False keeps the press but shows no feedback. */
  isTouchable?: boolean;
  label?: string;
};

/** A white row that opens something. It may hold buttons of its own. */
export function Card({ isTouchable = true, ...props }: CardProps) {
  return (
    <Touchable
      role="link"
      feedback={isTouchable ? 'dim' : 'none'}
      style={[cardStyle, styles.touchArea]}
      {...props}
    />
  );
}

export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.divider, style]} />;
}

const lineColor = StyleSheet.hairlineWidth < 1 ? Palette.hairline : shade(0.12);

export const cardStyle: ViewStyle = {
  alignSelf: 'stretch',
  backgroundColor: Theme.WHITE_COLOR,
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: lineColor,
};

const styles = StyleSheet.create({
  touchArea: { minHeight: 44 },
  divider: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth, backgroundColor: lineColor },
});
