import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Shadows, shade, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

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
      style={[styles.card, styles.touchArea]}
      {...props}
    />
  );
}

export function CardWithView({
  children,
  containerStyle,
}: {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return <View style={[styles.card, containerStyle]}>{children}</View>;
}

export function CardSection({ children }: { children?: ReactNode }) {
  return <View style={[styles.card, styles.section]}>{children}</View>;
}

export function Header({ headerText }: { headerText: string }) {
  return (
    <View style={styles.header}>
      <Text role="heading" variant="headline" style={styles.headerText}>
        {headerText}
      </Text>
    </View>
  );
}

export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.divider, style]} />;
}

const lineColor = StyleSheet.hairlineWidth < 1 ? Palette.hairline : shade(0.12);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    backgroundColor: Theme.WHITE_COLOR,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: lineColor,
  },
  touchArea: { minHeight: 44 },
  section: { flexDirection: 'row', padding: Theme.INPUT_PADDING },
  header: {
    boxShadow: Shadows.card,
    minHeight: 60,
    justifyContent: 'center',
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  headerText: { textAlign: 'center' },
  divider: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth, backgroundColor: lineColor },
});
