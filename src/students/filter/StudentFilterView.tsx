import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { LinkText, layout } from '@/widgets';
import { FilterColumns } from '@/widgets/lists/FilterColumns';
import { applyFilter, clearFilter } from './appliedFilter';
import { batchChoices, courseChoices, statusChoices } from './choices';

const FIELDS = [
  { title: 'Status', key: 'statusList', choicesOf: statusChoices },
  { title: 'Batches', key: 'batchList', choicesOf: batchChoices },
  { title: 'Courses', key: 'courseList', choicesOf: courseChoices },
] as const;

/** Works on a copy: nothing changes until the filter is applied or reset. */
export function StudentFilterView() {
  const [filter, setFilter] = useState(useStoreField('studentFilterObj'));
  const offered = useStoreField('studentFilterData');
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
        groups={FIELDS.map(({ title, key, choicesOf }) => ({
          title,
          count: filter[key].length,
          choices: choicesOf({
            offered,
            chosen: filter[key],
            onChange: (chosen) => setFilter({ ...filter, [key]: chosen }),
          }),
        }))}
        onApply={apply}
      />
    </View>
  );
}

const styles = StyleSheet.create({ reset: { paddingRight: Theme.SPACE_MEDIUM } });
