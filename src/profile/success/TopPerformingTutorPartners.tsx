import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeader } from '@/services/navigation/screenHooks';
import { usePagedList } from '@/services/paging/usePagedList';
import { Icon, Theme } from '@/theme';
import { PopoverMenu, Text, TextBolder, Touchable } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { PageHeading } from '../shared/PageHeading';
import { loadTopTutors, placeOf, type TopTutorItem } from './api';
import { TopTutorRow } from './TopTutorRow';

const FILTERS = [
  { label: 'Last 30 days', status: 'LAST_30_DAYS' },
  { label: 'Current Year', status: 'CURRENT_YEAR' },
  { label: 'Previous Year', status: 'PREVIOUS_YEAR' },
  { label: 'Emerging Tutors', status: 'EMERGING_TUTOR' },
] as const;

type Filter = (typeof FILTERS)[number];

export function TopPerformingTutorPartners() {
  useHeader({ title: 'Brivolo' });
  const [filter, setFilter] = useState<Filter>(FILTERS[0]);
  const load = useCallback(
    ({ pageNumber }: { pageNumber: number }) => loadTopTutors(filter.status, pageNumber),
    [filter],
  );
  const list = usePagedList<TopTutorItem & { place: number }>(load, placeOf);

  const header = (
    <>
      <PageHeading title="Top Performing Tutor Partners" text="Based on the total student fees collected." />
      {/* A copy, so that choosing the same filter loads afresh too. */}
      <FilterRow chosen={filter} onChoose={(chosen) => setFilter({ ...chosen })} />
      {filter.status === 'EMERGING_TUTOR' && (
        <Text variant="note" tone="muted" style={styles.note}>
          Emerging tutors are those who are rapidly building success within 90 days of joining.
        </Text>
      )}
    </>
  );

  return (
    <PagedListView
      list={list}
      rows={list.isOutdated ? [] : list.rows}
      empty={null}
      refreshControl={undefined}
      onEndReachedThreshold={0.2}
      ListHeaderComponent={header}
      renderItem={({ item }) => <TopTutorRow tutor={item} />}
    />
  );
}

function FilterRow({ chosen, onChoose }: { chosen: Filter; onChoose: (filter: Filter) => void }) {
  const button = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const tick = <Icon name="check" color={Theme.SECONDARY_COLOR} style={styles.tick} />;
  return (
    <View style={styles.filterRow}>
      <Text variant="body" tone="muted">
        Filter by
      </Text>
      <Touchable ref={button} aria-expanded={isOpen} onPress={() => setOpen(true)} style={styles.button}>
        <TextBolder variant="body">{chosen.label}</TextBolder>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} color={Theme.MEDIUM_TXT_COLOR} />
      </Touchable>
      <PopoverMenu
        anchor={button}
        label="Filter by"
        visible={isOpen}
        onClose={() => setOpen(false)}
        options={FILTERS.map((filter) => ({
          label: filter.label,
          beside: filter.status === chosen.status && tick,
          onPress: () => onChoose(filter),
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filterRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingTop: Theme.SPACE_SMALL,
  },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  tick: { alignSelf: 'center', marginRight: Theme.SPACE_LARGE },
  note: { paddingHorizontal: Theme.SPACE_XLARGE },
});
