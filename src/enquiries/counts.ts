import { useEffect, useRef } from 'react';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { useLoaded } from '@/services/hooks/useLoaded';
import { tellNews, useNews } from '@/services/news';
import { StoreActions, store } from '@/services/store/store';
import { loadEnquiryCounts } from './api';

/** Keeps what the home screen's badges, the tabs and the lists' headers count. A failed request changes nothing. */
export function useFreshCounts() {
  const { data: counts, answers, reload } = useNews(useLoaded(loadUnfilteredCounts));
  const before = useRef({ counts, answers });
  useEffect(() => {
    if (!counts || answers === undefined) return;
    store.dispatch(StoreActions.updateEnquiryCountsObject(counts));
    // What is counted must be listed too, though no push message has told of it.
    if (answers === before.current.answers && hasGrown(counts, before.current.counts)) tellNews();
    before.current = { counts, answers };
  }, [counts, answers]);
  return { counts, reload };
}

function hasGrown(counts: EnquiryCounts, before?: EnquiryCounts) {
  const earlier: Record<string, unknown> = { ...before, ...before?.data };
  return Object.entries({ ...counts, ...counts.data }).some(
    ([name, count]) => typeof count === 'number' && count > Number(earlier[name] ?? 0),
  );
}

const loadUnfilteredCounts = () => loadEnquiryCounts({});

export const closedCountOf = (counts: EnquiryCounts) => counts.data.closedCount ?? counts.closedCount;
