import { StoreActions, store } from '@/services/store/store';

/** For an enquiry that has entered or left the archive without a row to tell: the lists and their counts follow. */
export function reloadInbox() {
  store.dispatch(StoreActions.refreshEnquiryList({ all: true, new: true, contacted: true, starred: true }));
  store.dispatch(StoreActions.refreshEnquiryTabs());
}
