import { isPresent } from '@/services/isEmpty';
import { navigate } from '@/services/navigation/NavigationService';
import type { MessageThread } from '../api';

export function openThread(thread: MessageThread, open: typeof navigate = navigate) {
  const { batchId, messageThreadId, seekerMemberId = '', attendeeId } = thread;
  const shared = { messageThreadId, headerTitle: thread.name, enquiryItem: thread };
  if (isPresent(batchId)) open('NewBatchMessageScreen', { ...shared, batchId });
  else open('NewMessageScreen', { ...shared, seekerMemberId, attendeeId });
}
