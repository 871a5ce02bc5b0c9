import type { ReactNode, Ref } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Fonts, Shadows, Theme } from '@/theme';
import { TextBolder } from '../text/Text';
import { Touchable, type TouchableProps } from './Touchable';

/** What every button takes. */
export type PressProps = Pick<TouchableProps, 'spendsCoins'> & {
  onPress?: () => void;
  /** What a screen reader says where the label alone does not tell. */
  'aria-label'?: string;
  testID?: string;
  ref?: Ref<View>;
};

type ButtonBaseProps = PressProps & {
  variant: keyof typeof VARIANTS;
  children?: ReactNode;
  image?: ReactNode;
  isSubmitting?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Laid over the label, or over the column of a variant that takes any content. */
  labelStyle?: StyleProp<TextStyle>;
};

type Variant = {
  body: StyleProp<ViewStyle>;
  /** Without a label style the content stands in a centred column. */
  label?: TextStyle;
  /** Blue, or grey while it cannot be used, whatever the caller's style says. */
  ownsFill?: boolean;
  pressableWhenDisabled?: boolean;
  takesLongPress?: boolean;
  /** For a body too small to hit: the press is taken by this area around it. */
  touchArea?: ViewStyle;
};

export function ButtonBase({
  variant,
  children,
  image,
  isSubmitting,
  disabled,
  containerStyle,
  labelStyle,
  ...press
}: ButtonBaseProps) {
  const look: Variant = VARIANTS[variant];
  const fill = isSubmitting || disabled ? styles.greyFill : styles.blueFill;
  const body = [styles.body, look.body, containerStyle, look.ownsFill && fill];
  // White would vanish on the grey.
  const inkOnGrey = isSubmitting ? Theme.DARK_TXT_COLOR : Theme.MEDIUM_TXT_COLOR;
  const isGrey = look.ownsFill && (isSubmitting || disabled);
  const contents = (
    <>
      {image}
      {look.label ? (
        <TextBolder
          variant="body"
          style={[styles.label, look.label, labelStyle, isGrey && { color: inkOnGrey }]}
        >
          {children}
        </TextBolder>
      ) : (
        <View style={[styles.column, labelStyle]}>{children}</View>
      )}
      {isSubmitting ? (
        <ActivityIndicator
          aria-hidden
          size={20}
          color={isGrey ? inkOnGrey : (look.label?.color ?? Theme.WHITE_COLOR)}
        />
      ) : null}
    </>
  );
  return (
    <Touchable
      {...press}
      onLongPress={look.takesLongPress ? () => press.onPress?.() : undefined}
      disabled={Boolean(isSubmitting || (disabled && !look.pressableWhenDisabled))}
      aria-busy={isSubmitting}
      style={look.touchArea ?? body}
    >
      {look.touchArea ? <View style={body}>{contents}</View> : contents}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 5,
  },
  label: { flexShrink: 1, textAlign: 'center' },
  column: { flex: 1, minHeight: 50, alignItems: 'center', justifyContent: 'center' },
  blueFill: { backgroundColor: Theme.BUTTON_COLOR, borderColor: Theme.BUTTON_COLOR },
  greyFill: { backgroundColor: Theme.DISABLE, borderColor: Theme.DISABLE },
  outline: { backgroundColor: Theme.TRANSPARENT, borderColor: Theme.BUTTON_COLOR },
  lifted: { boxShadow: Shadows.card },
  middle: { minWidth: 100, alignSelf: 'center', paddingHorizontal: 8 },
  inset: { marginHorizontal: 10 },
  aroundColumn: { paddingVertical: 0 },
  free: { borderRadius: 3 },
  circle: {
    minWidth: 30,
    minHeight: 30,
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderWidth: 0,
    borderRadius: 999,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  // In a crowded row the areas narrow, rather than lie over their neighbours.
  aroundCircle: { width: 44, minHeight: 44, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  whiteLabel: { color: Theme.WHITE_COLOR },
  blueLabel: { color: Theme.BUTTON_COLOR, fontFamily: Fonts.book, fontSize: Theme.FONT_SIZE_LEAD },
  circleLabel: { color: Theme.WHITE_COLOR, fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 15 },
  freeLabel: { lineHeight: 24 },
});

const filled = { body: styles.lifted, label: styles.whiteLabel, ownsFill: true };

const VARIANTS = {
  filled,
  fullWidth: { ...filled, pressableWhenDisabled: true },
  middle: { ...filled, body: [styles.lifted, styles.middle] },
  filledColumn: { body: [styles.lifted, styles.aroundColumn], ownsFill: true },
  circle: { body: styles.circle, label: styles.circleLabel, touchArea: styles.aroundCircle },
  outlined: { body: styles.outline, label: styles.blueLabel },
  outlinedInset: { body: [styles.outline, styles.inset], label: styles.blueLabel },
  outlinedColumn: { body: [styles.outline, styles.aroundColumn] },
  freeColour: { body: styles.free, label: styles.freeLabel, takesLongPress: true },
} satisfies Record<string, Variant>;
