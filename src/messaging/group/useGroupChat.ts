import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import type { RouteParams } from '@/services/navigation/routes';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { postMessage } from '../api';
import { useAttachments } from '../attachments/useAttachments';
import { useStudentCall } from '../calls/useStudentCall';
import { callLinkDetails } from '../chat/chatRules';
import { type ConversationHandle, useConversation } from '../conversation/useConversation';
import { groupChannel } from '../socket/ChatChannel';
import { loadGroupConversation, sendGroupReadEvent } from './api';

export function useGroupChat({
  batchId,
  messageThreadId,
  headerTitle,
  enquiryItem,
}: RouteParams['NewBatchMessageScreen']) {
  const memberId = useAccount().user?.userid ?? '';
  const participants = useStableCallback(() => conversation.facts.participantsIds ?? []);
  const conversation: ConversationHandle = useConversation({
    channel: groupChannel(memberId, batchId, participants),
    outboxKey: outboxKey(memberId, 'batch', batchId),
    nameOf: ({ batchName }) => batchName || headerTitle || 'the group',
    loadPage: (offset) => loadGroupConversation(batchId, offset),
    markRead: () => sendGroupReadEvent(batchId),
    post: (message, signal) => postMessage({ batchId, message }, signal),
  });
  const msgThreadId = conversation.facts.messageThread?.id ?? messageThreadId ?? undefined;
  const attachments = useAttachments(conversation, { msgThreadId, batchId });

  // A group has no one student to name: the server has only the link to go by.
  const enquiryId = isPresent(enquiryItem?.enquiryId) ? enquiryItem.enquiryId : undefined;
  const { callMasked, popups } = useStudentCall({ callMember: undefined, enquiryId });

  return {
    conversation,
    attachments,
    call: useStableCallback((link?: string) => callMasked(callLinkDetails(link))),
    callPopups: popups,
  };
}
