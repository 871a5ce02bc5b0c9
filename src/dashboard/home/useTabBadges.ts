import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { useChanged, useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import { loadNewEnquiryCount, loadTabCounts } from './api';
import type { TabName } from './homeTabs';

/** Loads the counts, for the badges and for the enquiry lists. A failed request changes nothing. */
export function useTabBadges(isNewSet: boolean, selected: TabName) {
  const { data, unreadMessageCount } = useStoreField('enquiryCountsObject');
  const [newDashboardEnquiriesCount, setNewDashboardEnquiriesCount] = useState(0);
  const beginCounts = useLatest();
  const beginNewCount = useLatest();

  const loadCounts = async () => {
    const isLatest = beginCounts();
    const reply = await loadTabCounts();
    if (isLatest()) store.dispatch(StoreActions.updateEnquiryCountsObject(reply));
  };
  const loadNewCount = async () => {
    const isLatest = beginNewCount();
    const reply = await loadNewEnquiryCount();
    if (isLatest()) setNewDashboardEnquiriesCount(countOf(reply.newDashboardEnquiriesCount));
  };
  const reload = useStableCallback(() => {
    inBackground(loadCounts(), 'Loading the counts');
    if (isNewSet) inBackground(loadNewCount(), 'Loading the count of new enquiries');
  });

  useEffect(reload, [reload]);
  useChanged('enquiryMainTabUpdateCount', reload);
  // Whatever has the lists load again may have changed their counts.
  useChanged('refreshTab', reload);

  // The Messages badge reappears as the tab is left, and must not count what was read there.
  const before = useRef(selected);
  useEffect(() => {
    // Follow-up's press has asked already.
    if (before.current === 'Messages' && selected !== 'Messages' && selected !== 'Follow-up') reload();
    before.current = selected;
  }, [selected, reload]);

  const badges: Partial<Record<TabName, number>> = {
    Enquiries: newDashboardEnquiriesCount,
    'Follow-up': countOf(data.CONTACTED) + countOf(data.demoUnread),
    Messages: countOf(unreadMessageCount),
  };
  return { badges, reload };
}

const countOf = (count = 0) => Math.max(0, Math.trunc(count));
