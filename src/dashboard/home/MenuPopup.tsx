import { StyleSheet, View } from 'react-native';
import { useIsKeyboardShown } from '@/platform/controls/keyboard';
import { navigate } from '@/services/navigation/NavigationService';
import { useBackPress } from '@/services/navigation/screenHooks';
import { Shadows, Theme } from '@/theme';
import { TabButton } from './TabButton';

/** Grows out of the Menu tab: its last row lies exactly over that button. */
export function MenuPopup({ onClose }: { onClose: () => void }) {
  useBackPress(() => {
    onClose();
    return true;
  });
  const open = (route: 'DrawerComponent' | 'StudentNav') => () => {
    onClose();
    navigate(route);
  };

  if (useIsKeyboardShown()) return null;
  return (
    <View role="menu" aria-label="Menu" style={styles.panel}>
      <TabButton
        role="menuitem"
        name="Account"
        icon={{ server: 'account', standIn: 'user' }}
        onPress={open('DrawerComponent')}
        style={styles.row}
      />
      <TabButton
        role="menuitem"
        name="Students"
        icon={{ server: 'students', standIn: 'group' }}
        onPress={open('StudentNav')}
        style={styles.row}
      />
      <TabButton role="menuitem" name="Menu" icon={{ app: 'hamburger_icon' }} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: '20%',
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderTopLeftRadius: 14,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
  row: { height: 68, borderBottomWidth: 1, borderBottomColor: Theme.HAIRLINE_COLOR },
});
