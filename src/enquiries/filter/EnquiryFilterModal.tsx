import { StyleSheet } from 'react-native';
import { useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import type { FilterGroup } from '@/services/store/types';
import { Theme } from '@/theme';
import { AppModal, CheckboxGroup, LinkText, LoadFrame, TopBar } from '@/widgets';
import { FilterColumns } from '@/widgets/lists/FilterColumns';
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
        <FilterColumns
          groups={offered(groups).map(({ name, title, count, data }) => ({
            title,
            count,
            choices: [
              <CheckboxGroup
                key={name}
                label={title}
                position="RIGHT"
                // Copies, because the boxes change their records in place.
                checkboxGroup={data.map((option) => ({ ...option }))}
                onPress={(options) => tick(groups, name, options)}
                style={styles.boxes}
              />,
            ],
          }))}
          onApply={() => {
            applyFilter(offered(groups));
            onClose();
          }}
        />
      ) : (
        <LoadFrame status={groupLoad.status} message={groupLoad.message} onRetry={groupLoad.reload} />
      )}
    </AppModal>
  );
}

function tick(groups: FilterGroup[], name: string, options: FilterGroup['data']) {
  const ticked = groups.map((group) => (group.name === name ? withOptions(group, options) : group));
  store.dispatch(StoreActions.updateFilter(ticked));
}

const styles = StyleSheet.create({
  clearAll: { paddingHorizontal: Theme.SPACE_LARGE },
  boxes: { paddingTop: Theme.SPACE_SMALL },
});
