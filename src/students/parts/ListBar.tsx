import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchField } from '@/services/hooks/useSearch';
import { Icon, type IconName, Theme } from '@/theme';
import { Badge, SearchBar, Text, TextBolder, Touchable } from '@/widgets';

type Props = {
  /** "3 Groups". */
  count: string;
  search: SearchField;
  placeholder: string;
  /** The buttons behind "Search". */
  children: ReactNode;
};

/** Stands over a list: how long it is, and its buttons, which give way to the search field. */
export function ListBar({ count, search, placeholder, children }: Props) {
  return (
    <View style={[styles.bar, search.isOpen && styles.searching]}>
      <TextBolder role="heading" variant="lead" style={styles.count}>
        {count}
      </TextBolder>
      {search.isOpen ? (
        <SearchBar
          showSearchIcon
          placeholder={placeholder}
          onChangeText={search.onChangeText}
          onUndoIconClick={search.onCancel}
          containerStyle={styles.field}
        />
      ) : (
        <View style={styles.buttons}>
          <ListBarButton icon="search" label="Search" onPress={search.onOpen} />
          {children}
        </View>
      )}
    </View>
  );
}

type ButtonProps = { icon: IconName; label: string; count?: number; onPress: () => void };

export function ListBarButton({ icon, label, count, onPress }: ButtonProps) {
  return (
    <Touchable label={count ? `${label}, ${count} chosen` : label} onPress={onPress} style={styles.button}>
      <Icon name={icon} size={20} color={Theme.SECONDARY_COLOR} />
      <Text variant="caption" tone="muted">
        {label}
      </Text>
      <Badge count={count} color={Theme.ORANGE_COLOR} style={styles.badge} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingVertical: Theme.SPACE_SMALL,
    paddingLeft: Theme.SPACE_XLARGE,
    paddingRight: Theme.SPACE_SMALL,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  searching: { paddingVertical: Theme.SPACE_MEDIUM, paddingRight: Theme.SPACE_XLARGE },
  count: { flexGrow: 1 },
  // Where its placeholder would be cut, it takes a line of its own.
  field: { flexGrow: 9, flexShrink: 1, flexBasis: 288 },
  buttons: { flexDirection: 'row', gap: Theme.SPACE_SMALL },
  button: { minWidth: 52, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: -2, right: 0 },
});
