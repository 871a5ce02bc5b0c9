import { useEffect } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import { useNews } from '@/services/news';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import type { StudentFilterObject } from '@/services/store/types';
import { loadFilterChoices, type StudentFilterData } from './api';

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
  const { data } = useNews(useLoaded(loadFilterChoices));
  useEffect(() => {
    if (!data) return;
    store.dispatch(StoreActions.addStudentFilterData(data));
    dropMissing(data);
  }, [data]);
}

/** Left in force, a deleted group would hide every student, and the filter could not show why. */
function dropMissing(offered: StudentFilterData) {
  const filter = store.getState().filter.studentFilterObj;
  const stillOffered = (field: 'batchList' | 'courseList') =>
    filter[field].filter((chosen) => offered[field].some(({ id }) => id === chosen));
  const kept = { ...filter, batchList: stillOffered('batchList'), courseList: stillOffered('courseList') };
  if (Object.values(kept).flat().length < Object.values(filter).flat().length) applyFilter(kept);
}

function putInForce(filter: StudentFilterObject) {
  const chosenGroups = Object.values(filter).filter((choices) => choices.length > 0);
  store.dispatch(StoreActions.updateStudentFilterCount(chosenGroups.length));
  store.dispatch(StoreActions.applyStudentFilter(filter));
}

const listed = (stored: unknown) => (Array.isArray(stored) ? stored : []);
