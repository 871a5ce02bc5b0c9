import { useCallback, useEffect, useRef } from 'react';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { useLoaded } from '@/services/hooks/useLoaded';
import { tellNews, useNews } from '@/services/news';
import { StoreActions, store } from '@/services/store/store';
import { loadEnquiryCounts } from './api';

/** Keeps what the home screen's badges, the tabs and the lists' headers count. A failed request changes nothing. */
export function useFreshCounts() {
  const { data: counts, answers, reload } = useNews(useLoaded(loadUnfilteredCounts));
  const before = useRef<{ counts?: EnquiryCounts; answers?: number; wasReadHere?: boolean }>({});
  useEffect(() => {
    if (!counts || answers === undefined) return;
    store.dispatch(StoreActions.updateEnquiryCountsObject(counts));
    // The lists must show what is counted, though no push message has told of it.
    const earlier = before.current;
    const isNews = earlier.wasReadHere ? hasGrown(counts, earlier.counts) : !isEqual(counts, earlier.counts);
    if (isNews && answers === earlier.answers) tellNews();
    before.current = { counts, answers };
  }, [counts, answers]);

  /** There are fewer unread now, as the rows know already. */
  const reloadAfterReading = useCallback(() => {
    before.current.wasReadHere = true;
    void reload();
  }, [reload]);
  return { counts, reload, reloadAfterReading };
}

const isEqual = (one: EnquiryCounts, other?: EnquiryCounts) => JSON.stringify(one) === JSON.stringify(other);

function hasGrown(counts: EnquiryCounts, before?: EnquiryCounts) {
  const earlier: Record<string, unknown> = { ...before, ...before?.data };
  return Object.entries({ ...counts, ...counts.data }).some(
    ([name, count]) => typeof count === 'number' && count > Number(earlier[name] ?? 0),
  );
}

const loadUnfilteredCounts = () => loadEnquiryCounts({});

export const closedCountOf = (counts: EnquiryCounts) => counts.data.closedCount ?? counts.closedCount;
