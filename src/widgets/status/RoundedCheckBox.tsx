import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';

/** A tick in a circle, for display only. */
export function RoundedCheckBox({ size = 22, isActive }: { size?: number; isActive?: boolean }) {
  return (
    <View style={[styles.circle, { width: size, height: size }, isActive && styles.active]}>
      {isActive ? <Icon name="check" size={14} color={Theme.WHITE_COLOR} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.MEDIUM_TXT_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  active: { backgroundColor: Theme.SECONDARY_COLOR },
});
