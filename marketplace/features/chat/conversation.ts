import type { ServerMessage } from '@/messaging/chatMessage';
import { type Enquiry, formatTime } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';

/** Without more it is a text from the provider, written now. */
export type NewMessage = Omit<ServerMessage, 'msgId' | 'msgThrdId'> & { at?: number };
type StoredMessage = ServerMessage & { msgId: number; at: number };

/** What the doors may change about the student. Each has the name that it has in a reply. */
const ordinaryStudent = {
  blockedMemberId: null as number | null,
  isOtherMemberDeleted: false,
  isAccountTemporarilyBlocked: false,
  isAccountPermanentlyBlocked: false,
  isInternationalNumber: false,
  whatsAppOptdIn: true,
  showCallRecordings: true,
  showDataCall: true,
  showActualNumber: false,
  pin: undefined as string | undefined,
  coinsForCallConnect: 0,
};

export interface Thread {
  threadId: number;
  /** The provider's. */
  account: Account;
  /** Oldest first. */
  messages: StoredMessage[];
}

/** All that one provider and one student have said to each other. With a message in it, it is a thread. */
export interface Conversation extends Thread {
  enquiry: Enquiry;
  facts: typeof ordinaryStudent;
  /** How often the masked number was exchanged. */
  numberChanges: number;
}

export function newConversation(world: World, enquiry: Enquiry): Conversation {
  const threadId = world.nextId('thread', 90_001);
  const account = world.accounts.withId(enquiry.memberId) as Account;
  return { threadId, account, enquiry, messages: [], facts: { ...ordinaryStudent }, numberChanges: 0 };
}

export function storeMessage(world: World, conversation: Conversation, fields: NewMessage): StoredMessage {
  const { account, enquiry } = conversation;
  const name = fields.itemType === 'IN' ? enquiry.student.name : account.firstName;
  return appendMessage(world, conversation, { name, ...fields });
}

export function appendMessage(
  world: World,
  { threadId, messages }: Thread,
  fields: NewMessage,
): StoredMessage {
  const message: StoredMessage = {
    itemType: 'OUT',
    type: 'MESSAGE',
    status: 'ACTIVE',
    isRead: 0,
    whatsappMsgStatus: 'null',
    at: world.clock.now(),
    ...fields,
    msgId: world.nextId('message', 300_001),
    msgThrdId: threadId,
  };
  messages.push(message);
  return message;
}

export const latestFirst = (one: Thread, other: Thread) =>
  (other.messages.at(-1)?.at ?? 0) - (one.messages.at(-1)?.at ?? 0);

export const isUnread = ({ itemType, isRead, status }: StoredMessage) =>
  itemType === 'IN' && !isRead && status === 'ACTIVE';

export const providerTopic = ({ memberId, student }: Enquiry) =>
  `/topic/socketChat/user${memberId}-${student.seekerMemberId}`;

export const studentTopic = ({ memberId, student }: Enquiry) =>
  `/topic/socketChat/user${student.seekerMemberId}-${memberId}`;

export function tellProvider(world: World, { enquiry }: Conversation, data: unknown) {
  world.broker.publish(providerTopic(enquiry), { data });
}

export function messageOnWire({ account }: Thread, { at, ...message }: StoredMessage): ServerMessage {
  const created = formatTime(account, at, 'DD/MM/YYYY');
  return { created, createdDateForApp: timeOnWire(account, at), ...message };
}

/** "2027-01-31 16:30:00", by the account's clock. */
export const timeOnWire = (account: Account, time: number) =>
  formatTime(account, time, 'YYYY-MM-DD HH:mm:ss');
