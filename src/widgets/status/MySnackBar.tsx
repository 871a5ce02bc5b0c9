import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Palette, Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

type MySnackBarProps = {
  message?: string;
  /** Only "negative" is red; `showSnackBarMessage` spells its red kind differently. */
  messageType?: string;
  actionText?: string;
  onActionPress?: () => void;
  position?: 'top' | 'bottom';
  backgroundColor?: string;
  textColor?: string;
  actionTextColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
  actionTextStyle?: StyleProp<TextStyle>;
};

/** A message bar that its host shows and removes itself. */
export function MySnackBar({
  position = 'bottom',
  backgroundColor = Theme.WHITE_COLOR,
  textColor = Theme.DARK_TXT_COLOR,
  actionTextColor = Theme.SECONDARY_COLOR,
  ...bar
}: MySnackBarProps) {
  const sideColor = bar.messageType === 'negative' ? Theme.NEGETIVE_COLOR : Palette.goodNews;
  return (
    <View style={[styles.bar, styles[position], bar.containerStyle, { backgroundColor }]}>
      <View style={[styles.side, { backgroundColor: sideColor }]} />
      <Text role="alert" style={[styles.message, { color: textColor }, bar.messageStyle]}>
        {bar.message}
      </Text>
      {bar.actionText ? (
        <Touchable onPress={bar.onActionPress} style={styles.action}>
          <Text style={[styles.actionText, { color: actionTextColor }, bar.actionTextStyle]}>
            {bar.actionText}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    boxShadow: Shadows.raised,
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 8,
  },
  top: { top: 15 },
  bottom: { bottom: 0 },
  side: { width: 4, height: 36, borderRadius: 2 },
  message: { flex: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_LARGE },
  action: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  actionText: { marginBottom: 0 },
});
