import { StoreActions, store } from '@/services/store/store';

/** For an enquiry that has entered or left the archive without a row to tell: the lists and their counts follow. */
export function reloadInbox() {
  store.dispatch(StoreActions.refreshInbox());
  store.dispatch(StoreActions.refreshEnquiryTabs());
}
