import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { inBackground } from '@/services/log';
import { StoreActions, store } from '@/services/store/store';
import { loadEnquiryCounts } from './api';

let loads = 0;

/** Loads what the home screen's badges, the tabs and the lists' headers count. A failed request changes nothing. */
export function refreshCounts() {
  const mine = ++loads;
  const request = loadEnquiryCounts({}).then((counts) => {
    if (mine === loads) store.dispatch(StoreActions.updateEnquiryCountsObject(counts));
  });
  inBackground(request, 'Loading the counts');
}

export const closedCountOf = (counts: EnquiryCounts) => counts.data.closedCount ?? counts.closedCount;
