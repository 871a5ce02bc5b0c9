import { useEffect, useRef } from 'react';
import { handBacks, useFreshCounts } from '@/enquiries';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import { useChanged, useStoreField } from '@/services/store/hooks';
import { loadNewEnquiryCount } from './api';
import type { TabName } from './homeTabs';

/** Loads the counts, for the badges and for the enquiry lists. A failed request changes nothing. */
export function useTabBadges(isNewSet: boolean, selected: TabName) {
  const { data, unreadMessageCount } = useStoreField('enquiryCountsObject');
  const { reload: reloadCounts, reloadAfterReading } = useFreshCounts();
  const newEnquiries = useLoaded(async () => (isNewSet ? loadNewEnquiryCount() : undefined));
  // It counts some of the same enquiries, so a student's message leaves it as it is.
  useChanged('enquiryCountsObject', ({ data }, before) => {
    const hasChanged = JSON.stringify(data) !== JSON.stringify(before.data);
    if (hasChanged && isPresent(before.data)) void newEnquiries.reload();
  });
  const reload = useStableCallback(() => {
    void reloadCounts();
    void newEnquiries.reload();
  });

  // Reading changes nothing else.
  useEffect(
    () => handBacks.listen(({ type }) => type === 'read' && reloadAfterReading()),
    [reloadAfterReading],
  );

  // The Messages badge reappears as the tab is left, and must not count what was read there.
  const before = useRef(selected);
  useEffect(() => {
    // Follow-up's press has asked already.
    if (before.current === 'Messages' && selected !== 'Messages' && selected !== 'Follow-up')
      void reloadCounts();
    before.current = selected;
  }, [selected, reloadCounts]);

  const badges: Partial<Record<TabName, number>> = {
    Enquiries: countOf(newEnquiries.data?.newDashboardEnquiriesCount),
    'Follow-up': countOf(data.CONTACTED) + countOf(data.demoUnread),
    Messages: countOf(unreadMessageCount),
  };
  return { badges, reload };
}

const countOf = (count = 0) => Math.max(0, Math.trunc(count));
