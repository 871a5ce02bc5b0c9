import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Icon, Pictures, Theme } from '@/theme';
import { Badge, RemoteImage, Text, TextBolder, Touchable } from '@/widgets';
import type { TabIconSource } from './homeTabs';

const TAB_HEIGHT = 58;
const ICON_SIZE = 30;

type TabButtonProps = {
  name: string;
  icon: TabIconSource;
  iconSize?: number;
  role: 'tab' | 'menuitem';
  isSelected?: boolean;
  unread?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** An icon above its name: a button of the tab bar, and a row of the Menu pop-up. */
export function TabButton({
  name,
  icon,
  iconSize = ICON_SIZE,
  isSelected,
  unread,
  style,
  ...press
}: TabButtonProps) {
  const color = isSelected ? Theme.SECONDARY_COLOR : Theme.DARK_TXT_COLOR;
  const Label = isSelected ? TextBolder : Text;
  return (
    <Touchable
      {...press}
      label={unread ? `${name}, ${unread} unread` : name}
      aria-selected={isSelected}
      style={[styles.button, style]}
    >
      <View style={styles.icon}>
        <RemoteImage
          source={'app' in icon ? Pictures[icon.app] : getImageUrl(icon.server)}
          placeholder={'standIn' in icon ? <Icon name={icon.standIn} size={26} color={color} /> : null}
          resizeMode="contain"
          tintColor={color}
          fadeDuration={0}
          style={{ width: iconSize, height: iconSize }}
        />
        <Badge count={unread} color={Theme.ORANGE_COLOR} style={styles.badge} />
      </View>
      {/* Five names share one row, whatever the phone's font size. */}
      <Label variant="caption" allowFontScaling={false} numberOfLines={1} style={[styles.label, { color }]}>
        {name}
      </Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { height: TAB_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: -3, left: 20 },
  label: { marginTop: 1, lineHeight: 16 },
});
