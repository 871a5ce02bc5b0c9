import type { BackInfo, UpdateStateOnBack } from '@/services/navigation/routes';
import { StoreActions, store } from '@/services/store/store';
import type { RefreshTabs } from '@/services/store/types';

/** The enquiry that a page shows, and the list row that it was opened from. */
export type Opener = {
  enquiryId: BackInfo['id'];
  itemIndex?: number;
  updateStateOnBack?: UpdateStateOnBack;
  /** The list's name. */
  from?: string;
  /** The lists that the page's changes reach, if not Contacted alone. */
  refreshTab?: Partial<RefreshTabs>;
};

/** Tells the list that opened the page what became of its row. False when no list waits. */
export function handBack({ enquiryId, itemIndex, updateStateOnBack }: Opener, type: BackInfo['type']) {
  if (!updateStateOnBack || itemIndex === undefined || itemIndex === null) return false;
  updateStateOnBack({ itemIndex, id: enquiryId, type });
  return true;
}

/** From a page that lies over the enquiry's own. The lists find the row by its id, or else reload. */
export function announceArchived({ enquiryId, itemIndex, updateStateOnBack }: Opener) {
  if (updateStateOnBack) updateStateOnBack({ itemIndex, id: enquiryId, type: 'archive' });
  else store.dispatch(StoreActions.refreshInbox());
}

/** After a sent response. Navigates nowhere, so it is right for a late reply too. */
export function announceResponse(opener: Opener) {
  handBack(opener, 'contacted');
  store.dispatch(StoreActions.refreshCoins());
  store.dispatch(StoreActions.refreshMessageList());
  refreshEnquiries();
}

/** After a contact without a message. Navigates nowhere. */
export function announceContacted(opener: Opener) {
  handBack(opener, 'contacted');
  store.dispatch(StoreActions.refreshCoins());
  store.dispatch(StoreActions.refreshEnquiryList({ contacted: true }));
  // The enquiry may have been opened again meanwhile, and still offer "Contact".
  store.dispatch(StoreActions.refreshEnquiryDetails());
}

/** The enquiry has left the list that it was opened from. False when no list waits. */
export function announceMoved(opener: Opener) {
  const { from, refreshTab = { contacted: true } } = opener;
  store.dispatch(
    StoreActions.refreshEnquiryList({
      ...refreshTab,
      ...(from === 'all' && { contacted: true }),
      ...(from === 'contacted' && { all: true }),
    }),
  );
  return handBack(opener, 'archive');
}

/** Every list, the counts and any open page. It costs many requests: only for a sent response or a lost reply. */
export function refreshEnquiries() {
  store.dispatch(StoreActions.refreshInboxAndStudents());
  store.dispatch(StoreActions.refreshEnquiryDetails());
}
