import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { Badge, Button, LinkText, layout, TextBolder, Touchable } from '@/widgets';
import { applyFilter, clearFilter } from './appliedFilter';
import { BatchesPanel, CoursesPanel, StatusPanel } from './panels';

const FIELDS = [
  { name: 'Status', key: 'statusList', Panel: StatusPanel },
  { name: 'Batches', key: 'batchList', Panel: BatchesPanel },
  { name: 'Courses', key: 'courseList', Panel: CoursesPanel },
] as const;

/** Works on a copy: nothing changes until the filter is applied or reset. */
export function StudentFilterView() {
  const [filter, setFilter] = useState(useStoreField('studentFilterObj'));
  const [shown, setShown] = useState<(typeof FIELDS)[number]>(FIELDS[0]);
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
      <View style={styles.columns}>
        <View role="tablist" style={styles.fields}>
          {FIELDS.map((field) => {
            const count = filter[field.key].length;
            return (
              <Touchable
                key={field.key}
                role="tab"
                label={count > 0 ? `${field.name}, ${count} chosen` : field.name}
                aria-selected={field === shown}
                onPress={() => setShown(field)}
                style={[styles.field, field === shown && styles.shownField]}
              >
                <TextBolder variant="body" tone={field === shown ? 'link' : undefined}>
                  {field.name}
                </TextBolder>
                <Badge count={count} color={Theme.ORANGE_COLOR} />
              </Touchable>
            );
          })}
        </View>
        <ScrollView key={shown.key} style={layout.fill} contentContainerStyle={styles.panel}>
          <shown.Panel
            chosen={filter[shown.key]}
            onChange={(chosen) => setFilter({ ...filter, [shown.key]: chosen })}
          />
        </ScrollView>
      </View>
      <View style={styles.foot}>
        <Button onPress={apply}>Apply Filters</Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  reset: { paddingRight: Theme.SPACE_MEDIUM },
  columns: { flex: 1, flexDirection: 'row' },
  fields: { minWidth: '30%', maxWidth: '50%', backgroundColor: Theme.LIGHT_GREY_COLOR },
  field: {
    minHeight: 52,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: Theme.SPACE_SMALL,
    paddingLeft: Theme.SPACE_LARGE,
    paddingRight: Theme.SPACE_SMALL,
  },
  shownField: { backgroundColor: Theme.WHITE_COLOR },
  panel: { paddingHorizontal: Theme.SPACE_LARGE },
  foot: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    borderTopWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
});
