import { useMemo } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { useChanged } from '@/services/store/hooks';
import { PAGE_SIZE } from '../conversation/Conversation';
import { useConversation } from '../conversation/useConversation';
import type { Id } from '../routes';
import { pairChannel } from '../socket/ChatChannel';
import { loadEnquiryMessages, markEnquiryMessagesRead, replyToEnquiry } from './api';

/** One enquiry's messages; for another enquiry, mount anew. Live events begin once the student is known. */
export function useEnquiryConversation(
  enquiryId: Id | undefined,
  seekerMemberId: Id | null | undefined,
  seekerName: string,
) {
  const memberId = useAccount().user?.userid ?? '';
  const channel = useMemo(
    () => (isPresent(seekerMemberId) ? pairChannel(memberId, seekerMemberId) : undefined),
    [memberId, seekerMemberId],
  );
  const conversation = useConversation({
    channel,
    outboxKey: outboxKey(memberId, 'enquiry', enquiryId ?? ''),
    nameOf: useStableCallback(() => seekerName),
    loadPage: async (offset) => ({ messageData: await loadEnquiryMessages(enquiryId, offset, PAGE_SIZE) }),
    markRead: useStableCallback(
      async () => isPresent(seekerMemberId) && markEnquiryMessagesRead(seekerMemberId),
    ),
    post: (text, signal) => replyToEnquiry(enquiryId, text, signal),
  });
  useChanged('chatItem', ({ type }) => type === 'REFRESH_THE_MESSAGE_LIST' && conversation.reload());
  return conversation;
}
