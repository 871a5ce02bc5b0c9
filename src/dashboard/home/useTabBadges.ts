import { useEffect, useRef, useState } from 'react';
import { handBacks, refreshCounts } from '@/enquiries';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { tellNews, useNews } from '@/services/news';
import { useStoreField } from '@/services/store/hooks';
import { loadNewEnquiryCount } from './api';
import type { TabName } from './homeTabs';

/** Loads the counts, for the badges and for the enquiry lists. A failed request changes nothing. */
export function useTabBadges(isNewSet: boolean, selected: TabName) {
  const { data, unreadMessageCount } = useStoreField('enquiryCountsObject');
  const [newDashboardEnquiriesCount, setNewDashboardEnquiriesCount] = useState(0);
  const beginNewCount = useLatest();

  const loadNewCount = async () => {
    const isLatest = beginNewCount();
    const reply = await loadNewEnquiryCount();
    if (isLatest()) setNewDashboardEnquiriesCount(countOf(reply.newDashboardEnquiriesCount));
  };
  const reload = useStableCallback(() => {
    refreshCounts();
    if (isNewSet) inBackground(loadNewCount(), 'Loading the count of new enquiries');
  });

  useEffect(reload, [reload]);
  useNews(reload, { unseen: true });
  // Reading changes nothing else.
  useEffect(() => handBacks.listen(({ type }) => type === 'read' && reload()), [reload]);

  // The Messages badge reappears as the tab is left, and must not count what was read there. An enquiry that the new
  // counts hold must be listed too.
  const before = useRef(selected);
  useEffect(() => {
    // Follow-up's press has asked already.
    if (before.current === 'Messages' && selected !== 'Messages' && selected !== 'Follow-up') tellNews();
    before.current = selected;
  }, [selected]);

  const badges: Partial<Record<TabName, number>> = {
    Enquiries: newDashboardEnquiriesCount,
    'Follow-up': countOf(data.CONTACTED) + countOf(data.demoUnread),
    Messages: countOf(unreadMessageCount),
  };
  return { badges, reload };
}

const countOf = (count = 0) => Math.max(0, Math.trunc(count));
