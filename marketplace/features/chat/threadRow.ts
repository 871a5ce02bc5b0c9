import type { MessageThread } from '@/messaging/api';
import type { MessageKind } from '@/messaging/chatMessage';
import type { Written } from '../../core/handlers';
import { type Conversation, isUnread, type Thread, timeOnWire } from './conversation';

const SUMMARIES: Partial<Record<MessageKind, string>> = {
  ATTACHMENT: 'Attachment',
  CLASS_RECORDING: 'Class recording',
  PAYMENT_LINK: 'Payment request',
  INSTANT_CALL: 'Call',
  VIRTUAL_CALL: 'Call',
  CALL: 'Call',
};

/** A conversation as the thread list and the search send it. */
export function threadRowOf(conversation: Conversation): Written<MessageThread> {
  const { enquiry } = conversation;
  const { student, topic, status } = enquiry;
  return {
    ...threadSummaryOf(conversation),
    seekerMemberId: student.seekerMemberId,
    attendeeId: enquiry.attendeeId,
    name: student.name,
    imageUrl: student.imageUrl,
    enquiryId: enquiry.enqId,
    enquiryType: enquiry.enquiryType,
    enquiryStatus: status,
    messageMemberType: status === 'HIRED' ? 'Student' : enquiry.demo ? 'Demo' : 'Enquiry',
    categoryName: topic.topicName,
    masterClassTitle: enquiry.enquiryType === 'MASTER_CLASS' ? `Master class: ${topic.topicName}` : undefined,
  };
}

export function threadSummaryOf({ threadId, account, messages }: Thread): Written<MessageThread> {
  const latest = messages.findLast((message) => message.itemType !== 'IN' || message.status === 'ACTIVE');
  return {
    messageThreadId: threadId,
    unreadMessageCount: messages.filter(isUnread).length,
    date: latest && timeOnWire(account, latest.at),
    type: latest?.itemType,
    messageStatus: latest?.status,
    messageRead: Boolean(latest?.isRead),
    messageBody: latest?.deletedMessageBody ?? SUMMARIES[latest?.type ?? 'MESSAGE'] ?? latest?.messageInfo,
  };
}
