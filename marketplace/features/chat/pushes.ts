import { sendPush } from '../../tables';
import type { World } from '../../world/world';
import { wantsMessagePushes } from '../profile/accountSettings';
import type { Conversation, Thread } from './conversation';
import type { GroupThread } from './groupThreads';
import { threadRowOf, threadSummaryOf } from './threadRow';

export function pushMessage(world: World, conversation: Conversation) {
  const { memberId, student } = conversation.enquiry;
  const about = { seekerMemberId: student.seekerMemberId, enquiryItem: threadRowOf(conversation) };
  pushLatest(world, memberId, conversation, student.name, about);
}

export function pushGroupMessage(world: World, thread: GroupThread) {
  const { memberId, name, id } = thread.group;
  pushLatest(world, memberId, thread, name, { batchId: id });
}

export function pushMissedCall(world: World, { enquiry: { memberId, enqId, student } }: Conversation) {
  sendPush(world, memberId, {
    title: 'Missed call',
    body: `${student.name} tried to call you.`,
    destination: 'MISSED_CALL_ALERT_FOR_VIRTUAL_CALL',
    customData: JSON.stringify({ objectId: enqId, memberId: student.seekerMemberId }),
  });
}

function pushLatest(world: World, memberId: number, thread: Thread, headerTitle: string, about: object) {
  // A message that the marketplace holds back is not told either.
  if (thread.messages.at(-1)?.status !== 'ACTIVE' || !wantsMessagePushes(world, memberId)) return;
  sendPush(world, memberId, {
    title: headerTitle,
    body: threadSummaryOf(thread).messageBody ?? '',
    destination: 'CONTACTED_CHAT_BOX',
    customData: JSON.stringify({ messageThreadId: thread.threadId, headerTitle, ...about }),
  });
}
