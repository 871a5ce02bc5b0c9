import type { Params } from '../../core/params';
import { enquiries, groups, students } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import type { Conversation, NewMessage } from './conversation';
import { addGroupMessage } from './groupThreads';
import { addMessage, findConversation, threadsOf } from './table';

export const CANNOT_SEND = 'You cannot send messages to this user.';

/** A student's or a group's chat that takes messages. */
export interface Recipient {
  conversation?: Conversation;
  add(fields: NewMessage): unknown;
}

/** By whichever id a request names it. Absent where it is another member's, blocked or closed. */
export function findRecipient(world: World, account: Account, ids: Params): Recipient | undefined {
  if (ids.number('batchId') !== undefined) {
    const group = groups.find(world, account, ids.number('batchId'));
    return group && { add: (fields) => addGroupMessage(world, group, fields) };
  }
  const conversation = findNamedConversation(world, account, ids);
  if (!conversation || !isOpen(conversation)) return undefined;
  return { conversation, add: (fields) => addMessage(world, conversation.enquiry, fields) };
}

export function findNamedConversation(world: World, account: Account, ids: Params) {
  const threadId = ids.number('msgThreadId') ?? ids.number('messageThreadId');
  const enquiryId = ids.number('enquiryId');
  const seekerMemberId =
    ids.number('seekerMemberId') ??
    threadsOf(world, account).find((thread) => thread.threadId === threadId)?.enquiry.student
      .seekerMemberId ??
    students.find(world, account, ids.number('attendeeId'))?.person.seekerMemberId ??
    enquiries(world).find(({ enqId }) => enqId === enquiryId)?.student.seekerMemberId;
  return findConversation(world, seekerMemberId, account);
}

const isOpen = ({ facts }: Conversation) =>
  !facts.blockedMemberId &&
  !facts.isOtherMemberDeleted &&
  !facts.isAccountTemporarilyBlocked &&
  !facts.isAccountPermanentlyBlocked;
