import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Theme } from '@/theme';

type Props = { isOpen?: boolean; disabled?: boolean; style?: StyleProp<ViewStyle> };

/** The boxed arrow that tells a drop-down from a field to type in. */
export function Chevron({ isOpen, disabled, style }: Props) {
  return (
    <View style={[styles.box, style]}>
      <Icon
        name={isOpen ? 'chevron-up' : 'chevron-down'}
        color={disabled ? Theme.DISABLE : Theme.MEDIUM_TXT_COLOR}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 34,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
