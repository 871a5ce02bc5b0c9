import { useMemo, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import { useChanged } from '@/services/store/hooks';
import { Conversation, PAGE_SIZE } from '../conversation/Conversation';
import { NO_UNSENT, useChime, useLiveEvents } from '../conversation/useConversation';
import type { Id } from '../routes';
import { pairChannel } from '../socket/ChatChannel';
import { loadEnquiryMessages, markEnquiryMessagesRead } from './api';

/** One enquiry's messages; for another enquiry, mount anew. Live events begin once the student is known. */
export function useEnquiryConversation(
  enquiryId: Id | undefined,
  seekerMemberId: Id | null | undefined,
  seekerName: string,
) {
  const { user } = useAccount();
  const memberId = user?.userid ?? '';
  const markRead = useStableCallback(
    async () => isPresent(seekerMemberId) && markEnquiryMessagesRead(seekerMemberId),
  );
  const nameOf = useStableCallback(() => seekerName);
  const [conversation] = useState(
    () =>
      new Conversation({
        nameOf,
        loadPage: async (offset) => ({
          messageData: await loadEnquiryMessages(enquiryId, offset, PAGE_SIZE),
        }),
        markRead,
      }),
  );
  const settings = useMemo(
    () => (isPresent(seekerMemberId) ? pairChannel(memberId, seekerMemberId) : undefined),
    [memberId, seekerMemberId],
  );
  const channel = useLiveEvents(settings, conversation, useChime());
  useChanged('chatItem', ({ type }) => type === 'REFRESH_THE_MESSAGE_LIST' && conversation.reload());

  return {
    ...useWatched(conversation),
    unsent: NO_UNSENT,
    reload: conversation.reload,
    loadOlder: conversation.loadOlder,
    chat: conversation,
    noteTyping: () => channel.current?.noteTyping(user?.firstName),
  };
}
