import { useEffect, useState } from 'react';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { useChanged, useStoreField } from '@/services/store/hooks';
import { store } from '@/services/store/store';
import { loadEnquiryCounts } from '../api';
import { flattenEnquiryFilter } from '../filter/enquiryFilter';

/** The home screen's counts, or the tab bar's own while a filter narrows the lists. */
export function useTabCounts(): EnquiryCounts {
  const unfiltered = useStoreField('enquiryCountsObject');
  const [filtered, setFiltered] = useState<EnquiryCounts>();
  const begin = useLatest();

  const refreshEnquiryCount = useStableCallback(() => {
    const isLatest = begin();
    const request = loadEnquiryCounts(flattenEnquiryFilter(store.getState().filter.filterObj));
    const show = (reply: EnquiryCounts) => {
      // The server does not filter the count of demos.
      if (isLatest() && reply.data) setFiltered({ ...reply, data: { ...reply.data, demoUnread: 0 } });
    };
    inBackground(request.then(show), 'Loading the filtered counts');
  });

  const followHome = useStableCallback(() => {
    if (store.getState().filter.filterCount > 0) return refreshEnquiryCount();
    begin();
    setFiltered(undefined);
  });

  useChanged('filterObj', refreshEnquiryCount);
  useChanged('enquiryCountsObject', followHome);
  useEffect(followHome, [followHome]);

  return filtered ?? unfiltered;
}
