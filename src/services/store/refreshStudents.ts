import { StoreActions, store } from './store';

/** Reloads the student list, wherever it lies in the stack. */
export function refreshStudents() {
  store.dispatch(StoreActions.refreshEnquiryList({ hired: true }));
}
