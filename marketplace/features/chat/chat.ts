import type { ServerReply } from '@/services/network/readReply';
import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { addressOfUnit, courseUnits, spendCoins } from '../../tables';
import type { World } from '../../world/world';
import { findEnquiry, ownEnquiry, unreadMessages } from '../enquiries';
import { type Conversation, isUnread, messageOnWire, providerTopic, studentTopic } from './conversation';
import { answerLater, studentDoors } from './student';
import { addMessage, conversationOf, findConversation, findMessage, threadsOf } from './table';
import { threadRowOf } from './threadRow';

const RELAY_COINS = 2;
const CONTACT_DETAILS = [
  { pattern: /(\d[\s-]?){10}/, rule: 'Sharing of <b>phone numbers</b> is not allowed.' },
  { pattern: /[\w.+-]@[\w-]+\.\w/, rule: 'Sharing of <b>email addresses</b> is not allowed.' },
];

unreadMessages.count = (world, account) =>
  threadsOf(world, account).reduce((sum, { messages }) => sum + messages.filter(isUnread).length, 0);

export const chat: Feature = {
  endpoints: handlers({
    GET_ENQUIRY_MESSAGES: signedIn(({ world, account, params }) => {
      const [threads, offset] = [threadsOf(world, account), params.number('offset', 0)];
      const page = threads.slice(offset, offset + params.number('max', 20));
      return { messageList: page.map(threadRowOf), totalCount: threads.length };
    }),

    SEARCH_IN_USER_MESSAGES: signedIn(({ world, account, params }) => {
      const wanted = params.text('name').trim().toLowerCase();
      return threadsOf(world, account)
        .filter(({ enquiry }) => enquiry.student.name.toLowerCase().includes(wanted))
        .map(threadRowOf);
    }),

    GET_TUTOR_MESSAGES: signedIn((call) => {
      const { threadId, messages, facts, enquiry } = ownConversation(call, 'seekerMemberId');
      const { pin, coinsForCallConnect, showActualNumber, showDataCall, ...shownFacts } = facts;
      return {
        ...shownFacts,
        messageData: pageOf(messages, call.params.number('offset', 0), call.params.number('limit', 10)),
        msgThrdId: threadId,
        latestMessageId: messages.at(-1)?.msgId ?? 0,
        attendeeId: enquiry.attendeeId,
        showWhatsAppMsgLink: call.account.showCoins && !facts.blockedMemberId,
      };
    }),

    STUDENT_SEND_MESSAGE_REQUEST: signedIn(({ world, account, params }) =>
      writeTo(
        world,
        findConversation(world, params.number('seekerMemberId'), account),
        params.text('message'),
      ),
    ),

    GET_MESSAGE_LIST: signedIn(({ world, account, params }) => {
      const { messages } = conversationOf(world, ownEnquiry(world, account, params.number('id')));
      return { data: { dataList: pageOf(messages, params.number('OFFSET', 0), params.number('MAX', 10)) } };
    }),

    MESSAGE_REPLY: signedIn(({ world, account, params }) => {
      const enquiry = findEnquiry(world, account, params.number('enquiryId'));
      return writeTo(world, enquiry && conversationOf(world, enquiry), params.text('messageText'));
    }),

    SEND_READ_EVENT_MESSAGE: signedIn((call) => {
      const { enquiry, messages } = ownConversation(call, 'toMemberId');
      for (const message of messages.filter(isUnread)) message.isRead = 1;
      enquiry.hasNewMessage = false;
      call.world.broker.publish(studentTopic(enquiry), { data: { messagesRead: true } });
      return { success: true };
    }),

    DELETE_MESSAGE_CONTENT: signedIn(({ world, account, params }) => {
      const found = findMessage(world, account, params.number('id'));
      if (!found) return { success: false };
      const { conversation, message } = found;
      if (params.text('type') !== 'DELETE_FOR_EVERYONE') {
        conversation.messages.splice(conversation.messages.indexOf(message), 1);
        return { success: true };
      }
      if (message.itemType !== 'OUT') return { success: false };
      Object.assign(message, { messageInfo: '', deletedMessageBody: 'You deleted this message' });
      return { success: true };
    }),

    SEND_WHATAPP_MESSAGE: signedIn(({ world, account, params }) => {
      const found = findMessage(world, account, params.number('messageId'));
      const mayRelay = found?.conversation.facts.whatsAppOptdIn && found.message.whatsappMsgStatus !== 'SENT';
      if (!found || !mayRelay) return { notificationStatus: false };
      if (!spendCoins(world, account, RELAY_COINS, 'RELAY'))
        return { notificationStatus: false, message: 'You have too few coins.' };
      found.message.whatsappMsgStatus = 'SENT';
      return { notificationStatus: true };
    }),

    OPEN_ATTACHMENT_FILE: signedIn(({ world, account, params }) => {
      const unit = courseUnits.find(world, account, params.number('id'));
      if (unit?.isSharedViaChat) return { success: true, url: addressOfUnit(world, unit) };
      const file = threadsOf(world, account)
        .flatMap(({ messages }) => messages)
        .find(({ attachmentDetails }) => attachmentDetails?.includes(`"unitId":${params.number('id')},`));
      return file ? { success: true, url: file.fileContentUrl, canDownload: false } : { success: false };
    }),

    BLOCK_USER: signedIn((call) => changeBlock(call, call.params.text('type') === 'BLOCK')),
    REPORT_AND_BLOCK_USER: signedIn((call) => changeBlock(call, true)),
  }),

  doors: studentDoors,

  socket: {
    maySubscribe({ world, account }, topic) {
      const conversation = findConversation(world, Number(topic.split('-').at(-1)), account);
      return conversation !== undefined && topic === providerTopic(conversation.enquiry);
    },

    receive({ world, account }, destination, body) {
      const conversation = findConversation(world, Number(/user(\d+)-/.exec(destination)?.[1]), account);
      const topic = conversation && studentTopic(conversation.enquiry);
      if (!topic || destination !== topic.replace('/topic/', '/app2/')) return false;
      world.broker.publish(topic, body);
      return true;
    },
  },
};

/** `offset` counts from the newest; the page itself runs from old to new. */
function pageOf(messages: Conversation['messages'], offset: number, size: number) {
  const end = Math.max(0, messages.length - offset);
  return messages.slice(Math.max(0, end - size), end).map(messageOnWire);
}

function writeTo(world: World, conversation: Conversation | undefined, text: string): ServerReply {
  if (!conversation || !isOpen(conversation)) {
    return { success: false, errorMessage: 'You cannot send messages to this user.' };
  }
  if (text.trim() === '') return { success: false, errorMessage: 'Please enter a message.' };
  const broken = CONTACT_DETAILS.filter(({ pattern }) => pattern.test(text));
  if (broken.length > 0) return { success: false, errorsMessages: broken.map(({ rule }) => rule) };

  addMessage(world, conversation.enquiry, { messageInfo: text });
  answerLater(world, conversation, text);
  return { success: true };
}

function ownConversation({ world, account, params }: MemberCall, studentKey: string) {
  const conversation = findConversation(world, params.number(studentKey), account);
  if (!conversation) throw new HttpError(404, 'No such conversation');
  return conversation;
}

const isOpen = ({ facts }: Conversation) =>
  !facts.blockedMemberId &&
  !facts.isOtherMemberDeleted &&
  !facts.isAccountTemporarilyBlocked &&
  !facts.isAccountPermanentlyBlocked;

function changeBlock({ world, account, params }: MemberCall, isBlocked: boolean): ServerReply {
  const conversation = findConversation(world, params.number('toMemberId'), account);
  // Only the student can lift the student's block.
  if (!conversation || conversation.facts.blockedMemberId === account.memberId) return { success: false };
  conversation.facts.blockedMemberId = isBlocked ? conversation.enquiry.student.seekerMemberId : null;
  return { success: true };
}
