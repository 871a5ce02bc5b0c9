import { useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { loadConversation, loadEnquirerPhone, loadStudentPhone, postMessage, sendReadEvent } from '../api';
import { useStudentCall } from '../calls/useStudentCall';
import { type ConversationFacts, PAGE_SIZE } from '../conversation/Conversation';
import { useConversation } from '../conversation/useConversation';
import type { ChatEnquiry, ChatOpenParams, Id } from '../routes';
import { pairChannel } from '../socket/ChatChannel';
import { blockStateOf, callLinkDetails, phoneSourceOf } from './chatRules';

export type StudentChat = ReturnType<typeof useStudentChat>;

const NO_ENQUIRY: ChatEnquiry = {};

/** The one-to-one chat: its conversation, who the student is, and the way to call them. */
export function useStudentChat(params: ChatOpenParams) {
  const { user, isTransactionTutor } = useAccount();
  const memberId = user?.userid ?? '';
  const { seekerMemberId } = params;
  const enquiry = params.enquiryItem ?? NO_ENQUIRY;
  const enquiryId = isPresent(enquiry.enquiryId) ? enquiry.enquiryId : undefined;
  const seekerName = params.headerTitle || enquiry.name;
  const name = seekerName || 'Student';
  const threadIdOf = (facts: ConversationFacts) => facts.msgThrdId ?? params.messageThreadId ?? undefined;

  const conversation = useConversation({
    channel: pairChannel(memberId, seekerMemberId),
    outboxKey: outboxKey(memberId, 'member', seekerMemberId),
    nameOf: () => name,
    loadPage: (offset, facts) =>
      loadConversation({
        offset,
        limit: PAGE_SIZE,
        seekerMemberId,
        latestMessageId: facts.latestMessageId ?? 0,
      }),
    markRead: (facts) => sendReadEvent(threadIdOf(facts), seekerMemberId),
    post: useStableCallback((message, signal) => postMessage({ seekerMemberId, enquiryId, message }, signal)),
  });
  const { facts } = conversation;
  // A parent has one chat for all their children. Whoever opened it knows which of them is meant, and a notification
  // that comes to the open chat may give only the name.
  const [children] = useState(() => new Map<string, Id>());
  const opened = [params.attendeeId, enquiry.attendeeId].find(isPresent);
  if (opened !== undefined) children.set(name, opened);
  const attendeeId = [children.get(name), facts.attendeeId].flat().find(isPresent);

  const { call, isCalling, popups } = useStudentCall({
    callMember: seekerMemberId,
    enquiryId,
    providerName: name,
    isStudent: enquiry.messageMemberType === 'Student',
  });
  const lookUpPhone = {
    // Without an attendee there is no number to look up, which leaves the masked one.
    student: isPresent(attendeeId) ? () => loadStudentPhone(attendeeId) : undefined,
    enquiry: () => loadEnquirerPhone(enquiryId),
    masked: undefined,
  }[phoneSourceOf(enquiry, isTransactionTutor)];

  return {
    conversation,
    name,
    seekerName,
    seekerMemberId,
    enquiry,
    enquiryId,
    attendeeId,
    threadId: threadIdOf(facts),
    blockState: blockStateOf(facts.blockedMemberId, seekerMemberId, memberId),
    isClosedAccount: Boolean(facts.isOtherMemberDeleted),
    isAccountBlocked: Boolean(facts.isAccountTemporarilyBlocked || facts.isAccountPermanentlyBlocked),
    /** `link` is the call link that was pressed, if one was. */
    call: useStableCallback((link?: string) => call(lookUpPhone, callLinkDetails(link))),
    isCalling,
    callPopups: popups,
  };
}
