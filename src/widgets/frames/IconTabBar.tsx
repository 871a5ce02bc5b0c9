import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Badge } from '../status/Badge';
import { Text, TextBolder } from '../text/Text';

type Props<Name> = {
  tabs: readonly { name: Name; icon?: IconName; count?: number }[];
  selected: string | undefined;
  /** Not called for the tab that is selected already. */
  onSelect: (name: Name) => void;
};

/** Tabs of equal width, the selected one underlined. */
export function IconTabBar<Name extends string>({ tabs, selected, onSelect }: Props<Name>) {
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({ name, icon, count }) => {
        const isSelected = name === selected;
        const color = isSelected ? Theme.BLACK_COLOR : Theme.TEXT_LIGHT_COLOR;
        const Label = isSelected ? TextBolder : Text;
        return (
          <Touchable
            key={name}
            role="tab"
            label={count ? `${name}, ${count}` : name}
            aria-selected={isSelected}
            onPress={() => !isSelected && onSelect(name)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            {icon ? <Icon name={icon} size={20} color={color} /> : null}
            <Label variant="lead" maxFontSizeMultiplier={1.5} style={[styles.label, { color }]}>
              {name}
            </Label>
            <Badge count={count} max={999} color={Theme.PRIMARY_COLOR} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  tab: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: Theme.SPACE_SMALL,
    borderBottomWidth: 2,
    borderBottomColor: Theme.TRANSPARENT,
  },
  selected: { borderBottomColor: Theme.PRIMARY_COLOR },
  label: { flexShrink: 1, textAlign: 'center' },
});
