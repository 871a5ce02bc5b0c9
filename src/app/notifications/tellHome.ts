import type { PushData } from '@/platform/messages/push';
import { refreshStudents } from '@/services/store/refreshStudents';
import { StoreActions, store } from '@/services/store/store';
import { readPayload } from './pushPayload';

/** Home shows what a message tells of, without a pull: its lists follow the counts. */
export function tellHome(data: PushData) {
  const { messageType, destination } = readPayload(data) ?? {};
  if (destination === 'STUDENT_ADDED_TAB') return refreshStudents();
  if (messageType !== 'TRIAL_CLASS_BOOKED') return store.dispatch(StoreActions.refreshEnquiryTabs());
  store.dispatch(StoreActions.refreshInbox());
  store.dispatch(StoreActions.refreshCalendarEvents());
}
