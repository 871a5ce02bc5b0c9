import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { IconButton, LinkText, layout, SearchBar } from '@/widgets';

type SearchHeaderProps = {
  isOpen: boolean;
  onOpen: () => void;
  onChangeText: (text: string) => void;
  onCancel: () => void;
  placeholder?: string;
  /** The title, while the search bar is closed. */
  children: ReactNode;
};

export function SearchHeader({
  isOpen,
  onOpen,
  onChangeText,
  onCancel,
  placeholder = 'Search here',
  children,
}: SearchHeaderProps) {
  return isOpen ? (
    <View style={[styles.bar, styles.searching]}>
      <SearchBar
        placeholder={placeholder}
        showSearchIcon
        showUndoIcon={false}
        containerStyle={layout.fill}
        onChangeText={onChangeText}
      />
      <LinkText onPress={onCancel}>Cancel</LinkText>
    </View>
  ) : (
    <View style={styles.bar}>
      <View style={styles.title}>{children}</View>
      <IconButton icon="search" label="Search" onPress={onOpen} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 51,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  searching: { gap: 12, paddingVertical: 4, paddingRight: 12 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
