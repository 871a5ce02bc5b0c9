import { type Feature, HttpError } from '../../core/feature';
import type { Params } from '../../core/params';
import { providerOf } from '../../core/providerOf';
import { nth } from '../../tables';
import { defineTable, type World } from '../../world/world';
import { type Conversation, messageOnWire, type NewMessage, tellProvider } from './conversation';
import { answeredCall, missedCall } from './everyKind';
import { pushMessage, pushMissedCall } from './pushes';
import { addMessage, findConversation, threadsOf } from './table';

const ANSWERS = [
  'Thank you, that sounds good.',
  'Could you share a few practice questions before the class?',
  'Okay, I will check with my parents and let you know.',
  'Is the class online, or at your place?',
];

const script = defineTable(() => ({ isSilent: false }));

/** The student reads what the provider wrote, types and answers; asked to call, rings. */
export function answerLater(world: World, conversation: Conversation, text: string) {
  const answered = conversation.messages.at(-1);
  const after = (delay: number, act: () => void) =>
    world.clock.after(delay, () => {
      const latest = conversation.messages.findLast(({ itemType }) => itemType === 'OUT');
      if (latest === answered && !script(world).isSilent && !conversation.facts.blockedMemberId) act();
    });

  after(900, () => read(world, conversation));
  if (/\b(call|ring)\b/i.test(text)) return after(3000, () => ring(world, conversation, false));
  after(1600, () => showTyping(world, conversation, true));
  after(4000, () => write(world, conversation, { messageInfo: nth(ANSWERS, conversation.messages.length) }));
}

function read(world: World, conversation: Conversation) {
  for (const message of conversation.messages) if (message.itemType === 'OUT') message.isRead = 1;
  tellProvider(world, conversation, { messagesRead: true });
}

function showTyping(world: World, conversation: Conversation, isUserTyping: boolean) {
  const { student, memberId } = conversation.enquiry;
  tellProvider(world, conversation, { isUserTyping, name: student.name.split(' ')[0], to: memberId });
}

function write(world: World, conversation: Conversation, fields: NewMessage) {
  showTyping(world, conversation, false);
  const message = addMessage(world, conversation.enquiry, { itemType: 'IN', ...fields });
  if (message.itemType === 'IN') pushMessage(world, conversation);
  return message;
}

function ring(world: World, conversation: Conversation, isAnswered: boolean) {
  const { enquiry } = conversation;
  if (!isAnswered) pushMissedCall(world, conversation);
  return addMessage(world, enquiry, {
    ...(isAnswered ? answeredCall(world) : missedCall(enquiry)),
    itemType: 'IN',
  });
}

/** `:student` is the student's member id. */
function withStudent(door: (world: World, conversation: Conversation, params: Params) => unknown) {
  return ({ world, params }: { world: World; params: Params }) => {
    const conversation = findConversation(world, params.number('student'));
    if (!conversation) throw new HttpError(404, 'No such student');
    return door(world, conversation, params);
  };
}

const fieldsOf = ({ all: { student: _student, ...fields } }: Params) => fields;

export const studentDoors: Feature['doors'] = {
  /** ?account=NAME */
  'GET /dev/chats': ({ world, params }) =>
    threadsOf(world, world.accounts.named(params.text('account'))).map(({ enquiry, messages }) => ({
      seekerMemberId: enquiry.student.seekerMemberId,
      name: enquiry.student.name,
      enquiryId: enquiry.enqId,
      phoneAccess: enquiry.phoneAccess,
      messageCount: messages.length,
    })),

  /** {isSilent}: whether students answer by themselves. Without it, they stop. */
  'POST /dev/chats/silence': ({ world, params }) => {
    script(world).isSilent = !params.has('isSilent') || params.flag('isSilent');
  },

  /** {account}: the student of its first open chat writes. */
  'POST /dev/chats/write': ({ world, params }) => {
    const chat = threadsOf(world, providerOf(world, params)).find(({ facts }) => !facts.blockedMemberId);
    if (!chat) throw new HttpError(404, 'No student has a chat');
    return write(world, chat, { messageInfo: nth(ANSWERS, chat.messages.length) });
  },

  'GET /dev/chats/:student': withStudent((_world, chat) =>
    chat.messages.map((message) => messageOnWire(chat, message)),
  ),

  /** {any of a conversation's facts, such as blockedMemberId, isInternationalNumber, pin} */
  'PATCH /dev/chats/:student': withStudent((_world, { facts }, params) =>
    Object.assign(facts, fieldsOf(params)),
  ),

  /** {messageInfo, and any other fields of a message} */
  'POST /dev/chats/:student/write': withStudent((world, chat, params) =>
    write(world, chat, fieldsOf(params)),
  ),

  /** {isTyping} */
  'POST /dev/chats/:student/type': withStudent((world, chat, params) =>
    showTyping(world, chat, params.flag('isTyping')),
  ),

  'POST /dev/chats/:student/read': withStudent(read),

  /** {isAnswered} */
  'POST /dev/chats/:student/ring': withStudent((world, chat, params) =>
    ring(world, chat, params.flag('isAnswered')),
  ),

  /** {messageId, status, reason}: the marketplace's verdict on a message. */
  'POST /dev/chats/:student/status': withStudent((world, chat, params) => {
    const { messageId, ...verdict } = fieldsOf(params);
    Object.assign(chat.messages.find(({ msgId }) => msgId === messageId) ?? {}, verdict);
    tellProvider(world, chat, [{ messageId, ...verdict }]);
  }),

  /** {data}: pushed as it is, and stored nowhere. */
  'POST /dev/chats/:student/frame': withStudent((world, chat, params) =>
    tellProvider(world, chat, params.all.data),
  ),
};
