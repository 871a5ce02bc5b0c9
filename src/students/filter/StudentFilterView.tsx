import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { LinkText, layout } from '@/widgets';
import { FilterColumns } from '@/widgets/lists/FilterColumns';
import { applyFilter, clearFilter } from './appliedFilter';
import { BatchesPanel, CoursesPanel, StatusPanel } from './panels';

const FIELDS = [
  { title: 'Status', key: 'statusList', Panel: StatusPanel },
  { title: 'Batches', key: 'batchList', Panel: BatchesPanel },
  { title: 'Courses', key: 'courseList', Panel: CoursesPanel },
] as const;

/** Works on a copy: nothing changes until the filter is applied or reset. */
export function StudentFilterView() {
  const [filter, setFilter] = useState(useStoreField('studentFilterObj'));
  const close = useCloseScreen();

  function reset() {
    clearFilter();
    close();
  }

  function apply() {
    applyFilter(filter);
    close();
  }

  useHeader({
    title: 'Filter',
    right: (
      <View style={styles.reset}>
        <LinkText onPress={reset}>Reset</LinkText>
      </View>
    ),
  });

  return (
    <View style={layout.screen}>
      <FilterColumns
        groups={FIELDS.map(({ title, key, Panel }) => ({
          title,
          count: filter[key].length,
          choices: (
            <Panel chosen={filter[key]} onChange={(chosen) => setFilter({ ...filter, [key]: chosen })} />
          ),
        }))}
        onApply={apply}
      />
    </View>
  );
}

const styles = StyleSheet.create({ reset: { paddingRight: Theme.SPACE_MEDIUM } });
