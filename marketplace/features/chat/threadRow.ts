import type { MessageThread } from '@/messaging/api';
import type { MessageKind } from '@/messaging/chatMessage';
import type { Written } from '../../core/handlers';
import { courseOf, studentsBehind } from '../../tables';
import type { World } from '../../world/world';
import { type Conversation, isUnread, type Thread, timeOnWire } from './conversation';

const SUMMARIES: Partial<Record<MessageKind, string>> = {
  ATTACHMENT: 'Attachment',
  CLASS_RECORDING: 'Class recording',
  PAYMENT_LINK: 'Payment request',
  INSTANT_CALL: 'Call',
  VIRTUAL_CALL: 'Call',
  CALL: 'Call',
};

/** A conversation as the thread list sends it. */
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

/** The search sends one for each child of a parent. */
export function foundRowsOf(world: World, conversation: Conversation): Written<MessageThread>[] {
  const row = threadRowOf(conversation);
  const found = studentsBehind(world, conversation.enquiry);
  if (found.length === 0) return [row];
  return found.map((student) => ({
    ...row,
    attendeeId: student.id,
    name: student.person.name,
    categoryName: courseOf(world, student).name,
  }));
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
