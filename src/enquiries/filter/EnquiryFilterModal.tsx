import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import type { FilterGroup } from '@/services/store/types';
import { Theme } from '@/theme';
import {
  AppModal,
  Badge,
  Button,
  CheckboxGroup,
  LinkText,
  LoadFrame,
  TextBolder,
  TopBar,
  Touchable,
} from '@/widgets';
import { applyFilter, clearFilter, type useFilterGroups } from './appliedFilter';
import { withOptions } from './enquiryFilter';

type Props = {
  groupLoad: ReturnType<typeof useFilterGroups>;
  /** The groups that this dashboard offers, if not all. */
  offered?: (groups: FilterGroup[]) => FilterGroup[];
  onClose: () => void;
};

/** Ticks live in the store, so those that were not applied are still there at the next opening. */
export function EnquiryFilterModal({ groupLoad, offered = (all) => all, onClose }: Props) {
  const groups = useStoreField('filterData');
  const filterCount = useStoreField('filterCount');

  const clearAll = (
    <LinkText
      style={styles.clearAll}
      onPress={() => {
        clearFilter();
        onClose();
      }}
    >
      Clear All
    </LinkText>
  );

  return (
    <AppModal visible placement="full" scrolls={false} label="Filter" onClose={onClose}>
      <TopBar title="Filter" onBack={onClose} right={filterCount !== 0 && clearAll} />
      {Array.isArray(groups) ? (
        <>
          <FilterColumns
            groups={offered(groups)}
            onChange={(name, options) =>
              store.dispatch(
                StoreActions.updateFilter(
                  groups.map((group) => (group.name === name ? withOptions(group, options) : group)),
                ),
              )
            }
          />
          <View style={styles.foot}>
            <Button
              onPress={() => {
                applyFilter(offered(groups));
                onClose();
              }}
            >
              Apply Filters
            </Button>
          </View>
        </>
      ) : (
        <LoadFrame status={groupLoad.status} message={groupLoad.message} onRetry={groupLoad.reload} />
      )}
    </AppModal>
  );
}

function FilterColumns({
  groups,
  onChange,
}: {
  groups: FilterGroup[];
  onChange: (name: string, options: FilterGroup['data']) => void;
}) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const selected = groups[selectedIndex] ?? groups[0];
  return (
    <View style={styles.columns}>
      <View style={styles.groups}>
        <ScrollView role="tablist" aria-label="Filter by">
          {groups.map((group, index) => (
            <Touchable
              key={group.name}
              role="tab"
              label={group.count > 0 ? `${group.title}, ${group.count} chosen` : group.title}
              aria-selected={group === selected}
              onPress={() => setSelectedIndex(index)}
              style={[styles.group, group === selected && styles.selectedGroup]}
            >
              <TextBolder
                maxFontSizeMultiplier={1.4}
                variant="body"
                style={[styles.title, group === selected && styles.selectedTitle]}
              >
                {group.title}
              </TextBolder>
              <View style={styles.count}>
                <Badge count={group.count} color={Theme.ORANGE_COLOR} />
              </View>
            </Touchable>
          ))}
        </ScrollView>
      </View>
      {selected && (
        <CheckboxGroup
          key={selected.name}
          label={selected.title}
          position="RIGHT"
          // Copies, because the boxes change their records in place.
          checkboxGroup={selected.data.map((option) => ({ ...option }))}
          onPress={(options) => onChange(selected.name, options)}
          style={styles.options}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  clearAll: { paddingHorizontal: Theme.SPACE_LARGE },
  columns: { flex: 1, flexDirection: 'row' },
  groups: { minWidth: '34%', maxWidth: '40%', backgroundColor: Theme.LIGHT_GREY_COLOR },
  group: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingVertical: Theme.SPACE_MEDIUM,
    paddingLeft: Theme.SPACE_LARGE,
    paddingRight: 6,
  },
  selectedGroup: { backgroundColor: Theme.WHITE_COLOR },
  count: { minWidth: 20 },
  title: { flexGrow: 1, flexShrink: 1, lineHeight: 20 },
  selectedTitle: { color: Theme.SECONDARY_COLOR },
  options: { flex: 1, paddingTop: Theme.SPACE_SMALL, paddingHorizontal: Theme.SPACE_LARGE },
  foot: { padding: Theme.SPACE_LARGE, borderTopWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
});
