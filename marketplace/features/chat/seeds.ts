import { type Enquiry, enquiries, isAnswered, nth } from '../../tables';
import { DAY, MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import { type Conversation, type NewMessage, newConversation, storeMessage } from './conversation';
import { everyKindOfMessage } from './everyKind';

const LONGEST_CONVERSATION = 10_000;

/** Provider and student by turns. */
const SMALL_TALK = [
  'Hello! I saw your enquiry and would be glad to help. When would a demo class suit you?',
  'Thank you for getting back. Would Saturday morning work?',
  'Saturday at 11 is fine. I will keep a short practice sheet ready.',
  'Great. What are your fees for a month?',
  'It is ₹4,000 a month for three classes a week.',
  'That works for us. See you then!',
];

/**
 * Every answered enquiry has a thread. A provider's second thread holds every kind of message;
 * in the busy world the tutor's first one is very long.
 */
export function seedConversations(world: World) {
  const seeded = new Map<number, Conversation>();
  const threadCounts = new Map<number, number>();
  const longWinded = world.name === 'busy' ? world.accounts.named('tutor').memberId : undefined;

  for (const enquiry of enquiries(world).filter((row) => isAnswered(row) || row.isLiveContact)) {
    const position = threadCounts.get(enquiry.memberId) ?? 0;
    threadCounts.set(enquiry.memberId, position + 1);
    const conversation = newConversation(world, enquiry);
    seeded.set(enquiry.enqId, conversation);

    const isLongest = position === 0 && enquiry.memberId === longWinded;
    const messages = isLongest
      ? longConversation(enquiry)
      : position === 1
        ? everyKindOfMessage(world, enquiry)
        : smallTalk(enquiry, position);
    for (const message of messages) storeMessage(world, conversation, message);
  }
  return seeded;
}

function smallTalk(enquiry: Enquiry, position: number): NewMessage[] {
  const { need, createdAt, hasNewMessage } = enquiry;
  if (!isAnswered(enquiry)) return [{ itemType: 'IN', messageInfo: need, at: createdAt }];
  const length = hasNewMessage ? 4 : nth([3, 6, 1, 5, 2], position);
  return SMALL_TALK.slice(0, length).map((messageInfo, turn) => ({
    itemType: turn % 2 === 0 ? 'OUT' : 'IN',
    messageInfo,
    at: createdAt + (turn + 1) * MINUTE,
    isRead: Number(turn < length - 1 || !(hasNewMessage || length === 1)),
  }));
}

function longConversation({ createdAt }: Enquiry): NewMessage[] {
  return Array.from({ length: LONGEST_CONVERSATION }, (_, turn) => ({
    itemType: turn % 2 === 0 ? 'OUT' : 'IN',
    messageInfo: `${nth(SMALL_TALK, turn)} (${turn + 1})`,
    at: createdAt - ((LONGEST_CONVERSATION - 1 - turn) * DAY) / 25,
    isRead: 1,
  }));
}
