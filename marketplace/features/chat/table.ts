import { addEnquiry, courseOf, type Enquiry, enquiries, students } from '../../tables';
import type { Account } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';
import {
  type Conversation,
  isUnread,
  latestFirst,
  messageOnWire,
  type NewMessage,
  newConversation,
  storeMessage,
  tellProvider,
} from './conversation';
import { seedConversations } from './seeds';

/** By enquiry id: every enquiry has a student of its own. */
const conversations = defineTable(seedConversations);

/** An empty one is made when the pair has none yet. */
export function conversationOf(world: World, enquiry: Enquiry): Conversation {
  const conversation = conversations(world).get(enquiry.enqId) ?? newConversation(world, enquiry);
  conversations(world).set(enquiry.enqId, conversation);
  return conversation;
}

export const unreadCountOf = (world: World, enquiry: Enquiry | null) =>
  (enquiry && conversations(world).get(enquiry.enqId)?.messages.filter(isUnread).length) ?? 0;

/** Adds a message to the conversation of an enquiry's provider and student, and pushes it to an open chat. */
export function addMessage(world: World, enquiry: Enquiry, fields: NewMessage) {
  const conversation = conversationOf(world, enquiry);
  const message = storeMessage(world, conversation, fields);
  if (message.itemType === 'IN') enquiry.hasNewMessage = true;
  tellProvider(world, conversation, messageOnWire(conversation, message));
  return message;
}

/** Absent for a student of another member, too. Without an account, whoever the provider is. */
export function findConversation(world: World, seekerMemberId: number | undefined, account?: Account) {
  const enquiry = enquiries(world).find(
    ({ student, memberId }) =>
      student.seekerMemberId === seekerMemberId && memberId === (account?.memberId ?? memberId),
  );
  const found = enquiry ?? standInEnquiry(world, seekerMemberId, account);
  return found && conversationOf(world, found);
}

/** A conversation hangs on an enquiry. A student from outside gets one here, which stands in no list. */
function standInEnquiry(world: World, seekerMemberId: number | undefined, provider?: Account) {
  for (const account of provider ? [provider] : world.accounts.all) {
    const student = students
      .of(world, account)
      .find(({ person }) => person.seekerMemberId === seekerMemberId);
    if (!student?.hasJoined) continue;
    const { topicId, name: topicName } = courseOf(world, student);
    const enquiry = addEnquiry(world, account, { topic: { topicId, topicName }, isUnread: false });
    return Object.assign(enquiry, { status: 'HIRED', student: student.person, attendeeId: student.id });
  }
  return undefined;
}

/** The one with the latest message first. */
export function threadsOf(world: World, account: Account): Conversation[] {
  return [...conversations(world).values()]
    .filter(({ enquiry, messages }) => enquiry.memberId === account.memberId && messages.length > 0)
    .sort(latestFirst);
}
