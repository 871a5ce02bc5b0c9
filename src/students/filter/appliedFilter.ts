import { useEffect } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { useChanged, useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import type { StudentFilterObject } from '@/services/store/types';
import { loadFilterChoices } from './api';

export function applyFilter(filter: StudentFilterObject) {
  putInForce(filter);
  inBackground(StorageUtils.saveStudentEnquiryFilterObject(filter), 'Storing the filter');
}

export function clearFilter() {
  store.dispatch(StoreActions.resetStudentFilter());
  store.dispatch(StoreActions.updateStudentFilterCount(0));
  inBackground(StorageUtils.saveStudentEnquiryFilterObject(null), 'Storing the filter');
}

/** Absent until the filter of the last launch is in force, so that no unfiltered rows come first. */
export function useAppliedFilter() {
  const filter = useStoreField('studentFilterObj');
  const { status } = useLoaded(async () => {
    const stored = await StorageUtils.getStudentEnquiryFilterObject();
    if (!stored) return;
    const { statusList, batchList, courseList } = stored;
    putInForce({
      statusList: listed(statusList),
      batchList: listed(batchList),
      courseList: listed(courseList),
    });
  });
  return status === 'loading' ? undefined : filter;
}

/** Keeps the courses and groups that the filter offers in the store. */
export function useFilterChoices() {
  const { data, reload } = useLoaded(loadFilterChoices);
  useChanged('refreshStudentFilterCount', reload);
  useEffect(() => {
    if (data) store.dispatch(StoreActions.addStudentFilterData(data));
  }, [data]);
}

function putInForce(filter: StudentFilterObject) {
  const chosenGroups = Object.values(filter).filter((choices) => choices.length > 0);
  store.dispatch(StoreActions.updateStudentFilterCount(chosenGroups.length));
  store.dispatch(StoreActions.applyStudentFilter(filter));
}

const listed = (stored: unknown) => (Array.isArray(stored) ? stored : []);
