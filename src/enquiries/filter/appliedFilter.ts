import { useEffect, useState } from 'react';
import { useLatest } from '@/services/hooks/useLatest';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground, logFailure } from '@/services/log';
import { accountSnapshot, StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import type { FilterGroup } from '@/services/store/types';
import { loadFilterOptions } from '../api';
import { chosenGroupCount, filterGroupsOf, filterOf, withTicks } from './enquiryFilter';

/** `groups` may be only some of the store's; the others are then chosen no longer. */
export function applyFilter(groups: FilterGroup[]) {
  const filter = filterOf(groups);
  store.dispatch(StoreActions.updateFilterCount(chosenGroupCount(filter)));
  const { filterData } = store.getState().filter;
  if (Array.isArray(filterData)) store.dispatch(StoreActions.updateFilter(withTicks(filterData, filter)));
  store.dispatch(StoreActions.updateFilterObj(filter));
  inBackground(StorageUtils.saveEnquiryFilterObject(filter), 'Storing the filter');
}

export function clearFilter() {
  store.dispatch(StoreActions.resetFilter());
  inBackground(StorageUtils.saveEnquiryFilterObject(null), 'Storing the filter');
}

/** Applies the filter of the last launch. Nothing is requested before this has turned true. */
export function useRestoredFilter() {
  const [isRestored, setRestored] = useState(false);
  const begin = useLatest();
  useEffect(() => {
    const isStillOpen = begin();
    void StorageUtils.getEnquiryFilterObject()
      .then((stored) => {
        if (!stored || !isStillOpen()) return;
        // The newer home has two dashboards, and the second must not make the first one's lists start over.
        if (JSON.stringify(stored) === JSON.stringify(store.getState().filter.filterObj)) return;
        store.dispatch(StoreActions.updateFilterCount(chosenGroupCount(stored)));
        store.dispatch(StoreActions.updateFilterObj(stored));
      })
      .catch((error) => logFailure('Reading the filter failed', error))
      .finally(() => setRestored(true));
  }, [begin]);
  return isRestored;
}

/** Keeps the store's filter groups in step with the enquiries, ticked as the applied filter says. */
export function useFilterGroups() {
  const { data: groups, ...load } = useLoaded(loadFilterGroups);

  useEffect(() => {
    if (!groups) return;
    const { initialFilterData, filterObj } = store.getState().filter;
    // The same groups again must not wipe ticks that the provider is just setting.
    if (JSON.stringify(groups) === JSON.stringify(initialFilterData)) return;
    store.dispatch(StoreActions.addFilterData(groups));
    store.dispatch(StoreActions.updateFilter(withTicks(groups, filterObj)));
  }, [groups]);

  return load;
}

const loadFilterGroups = async () =>
  filterGroupsOf(await loadFilterOptions.recent(), accountSnapshot().isCompany);
