import { navigate } from '@/services/navigation/NavigationService';
import type { BackInfo, UpdateStateOnBack } from '@/services/navigation/routes';
import { StoreActions, store } from '@/services/store/store';

/** The enquiry that a page shows, and the list row that it was opened from. */
export type Opener = { enquiryId: BackInfo['id']; itemIndex?: number; updateStateOnBack?: UpdateStateOnBack };

/** Tells the list that opened the page what became of its row. False when no list waits. */
export function handBack({ enquiryId, itemIndex, updateStateOnBack }: Opener, type: BackInfo['type']) {
  if (!updateStateOnBack || itemIndex === undefined || itemIndex === null) return false;
  updateStateOnBack({ itemIndex, id: enquiryId, type });
  return true;
}

/** After a response or a plain contact. Navigates nowhere, so it is right for a late reply too. */
export function announceContacted(opener: Opener) {
  handBack(opener, 'contacted');
  store.dispatch(StoreActions.refreshCoins());
  store.dispatch(StoreActions.refreshMessageList());
  refreshEnquiries();
}

/** After archiving. Navigates nowhere. */
export function announceArchived(opener: Opener) {
  handBack(opener, 'archive');
  refreshEnquiries();
}

/** The enquiry has left the list that it was opened from. Where no list waits, home takes its place. */
export function leaveList(opener: Opener) {
  refreshEnquiries();
  if (!handBack(opener, 'archive')) navigate('DashboardNavigationDrawer');
}

/** One enquiry stands in several lists and perhaps on an open page: all of them follow a change. */
export function refreshEnquiries() {
  store.dispatch(
    StoreActions.refreshEnquiryList({ all: true, new: true, contacted: true, starred: true, hired: true }),
  );
  store.dispatch(StoreActions.refreshEnquiryTabs());
  store.dispatch(StoreActions.refreshEnquiryDetails());
}
