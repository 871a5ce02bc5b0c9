import { isPresent } from '@/services/isEmpty';
import { navigate } from '@/services/navigation/NavigationService';
import type { MessageThread } from '../api';

export function openThread(thread: MessageThread) {
  const { batchId, messageThreadId, seekerMemberId = '', attendeeId } = thread;
  const shared = { messageThreadId, headerTitle: thread.name, enquiryItem: thread };
  if (isPresent(batchId)) navigate('NewBatchMessageScreen', { ...shared, batchId });
  else navigate('NewMessageScreen', { ...shared, seekerMemberId, attendeeId });
}
