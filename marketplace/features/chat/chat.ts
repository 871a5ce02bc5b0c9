import type { ServerReply } from '@/services/network/readReply';
import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { addressOfUnit, courseUnits, groups, ownEnquiry, spendCoins, studentsBehind } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import {
  type Conversation,
  isUnread,
  latestFirst,
  messageOnWire,
  providerTopic,
  studentTopic,
  type Thread,
} from './conversation';
import { type GroupThread, groupFactsOf, groupRowOf, groupThreadOf, groupThreadsOf } from './groupThreads';
import { CANNOT_SEND, findNamedConversation, findRecipient, type Recipient } from './recipients';
import { answerLater, studentDoors } from './student';
import { conversationOf, findConversation, threadsOf } from './table';
import { foundRowsOf, threadRowOf } from './threadRow';

const RELAY_COINS = 2;
const CONTACT_DETAILS = [
  { pattern: /(\d[\s-]?){10}/, rule: 'Sharing of <b>phone numbers</b> is not allowed.' },
  { pattern: /[\w.+-]@[\w-]+\.\w/, rule: 'Sharing of <b>email addresses</b> is not allowed.' },
];

export const unreadMessagesOf = (world: World, account: Account) =>
  allThreadsOf(world, account).reduce((sum, { messages }) => sum + messages.filter(isUnread).length, 0);

export const chat: Feature = {
  endpoints: handlers({
    GET_ENQUIRY_MESSAGES: signedIn(({ world, account, params }) => {
      const [threads, offset] = [allThreadsOf(world, account), params.number('offset', 0)];
      const page = threads.slice(offset, offset + params.number('max', 20));
      return { messageList: page.map((thread) => rowOf(world, thread)), totalCount: threads.length };
    }),

    SEARCH_IN_USER_MESSAGES: signedIn(({ world, account, params }) => {
      const wanted = params.text('name').toLowerCase();
      return allThreadsOf(world, account)
        .flatMap((thread) => ('group' in thread ? [groupRowOf(world, thread)] : foundRowsOf(world, thread)))
        .filter(({ name }) => name?.toLowerCase().includes(wanted));
    }),

    GET_TUTOR_MESSAGES: signedIn((call) => {
      const { world, account, params } = call;
      if (params.has('batchId')) {
        const group = groups.own(world, account, params.number('batchId'));
        return { ...groupFactsOf(world, group), messageData: pageOf(groupThreadOf(world, group), params) };
      }
      const conversation = ownConversation(call, 'seekerMemberId');
      const { threadId, messages, facts, enquiry } = conversation;
      const { pin, coinsForCallConnect, showActualNumber, showDataCall, ...shownFacts } = facts;
      return {
        ...shownFacts,
        messageData: pageOf(conversation, params),
        msgThrdId: threadId,
        latestMessageId: messages.at(-1)?.msgId ?? 0,
        attendeeId: studentsBehind(world, enquiry).map(({ id }) => id),
        showWhatsAppMsgLink: account.showCoins && !facts.blockedMemberId,
      };
    }),

    STUDENT_GET_MESSAGES_REQUEST: signedIn(({ world, account, params }) => {
      const conversation = findNamedConversation(world, account, params);
      if (!conversation) throw new HttpError(404, 'No such conversation');
      return { messageData: pageOf(conversation, params) };
    }),

    STUDENT_SEND_MESSAGE_REQUEST: signedIn(({ world, account, params }) => {
      const { success, ...words } = writeTo(
        world,
        findRecipient(world, account, params),
        params.text('message'),
      );
      return params.has('attendeeId') ? { status: success, ...words } : { success, ...words };
    }),

    GET_MESSAGE_LIST: signedIn(({ world, account, params }) => {
      const conversation = conversationOf(world, ownEnquiry(world, account, params.number('id')));
      return { data: { dataList: pageOf(conversation, params, ['OFFSET', 'MAX']) } };
    }),

    MESSAGE_REPLY: signedIn(({ world, account, params }) => {
      return writeTo(world, findRecipient(world, account, params), params.text('messageText'));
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
      const { thread, message } = found;
      if (params.text('type') !== 'DELETE_FOR_EVERYONE') {
        thread.messages.splice(thread.messages.indexOf(message), 1);
        return { success: true };
      }
      if (message.itemType !== 'OUT') return { success: false };
      Object.assign(message, { messageInfo: '', deletedMessageBody: 'You deleted this message' });
      return { success: true };
    }),

    SEND_WHATAPP_MESSAGE: signedIn(({ world, account, params }) => {
      const found = findMessage(world, account, params.number('messageId'));
      const mayRelay =
        found &&
        'facts' in found.thread &&
        found.thread.facts.whatsAppOptdIn &&
        found.message.whatsappMsgStatus !== 'SENT';
      if (!found || !mayRelay) return { notificationStatus: false };
      if (!spendCoins(world, account, RELAY_COINS, 'RELAY'))
        return { notificationStatus: false, message: 'You have too few coins.' };
      found.message.whatsappMsgStatus = 'SENT';
      return { notificationStatus: true };
    }),

    OPEN_ATTACHMENT_FILE: signedIn(({ world, account, params }) => {
      const unit = courseUnits.find(world, account, params.number('id'));
      if (unit?.isSharedViaChat) return { success: true, url: addressOfUnit(world, unit) };
      const file = allThreadsOf(world, account)
        .flatMap(({ messages }) => messages)
        .find(({ attachmentDetails }) => attachmentDetails?.includes(`"unitId":${params.number('id')},`));
      const canDownload = file?.attachmentDetails?.includes('"canDownload":true') ?? false;
      return file ? { success: true, url: file.fileContentUrl, canDownload } : { success: false };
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

function writeTo(world: World, recipient: Recipient | undefined, text: string) {
  if (!recipient) return { success: false, errorMessage: CANNOT_SEND };
  if (text.trim() === '') return { success: false, errorMessage: 'Please enter a message.' };
  const broken = CONTACT_DETAILS.filter(({ pattern }) => pattern.test(text));
  if (broken.length > 0) return { success: false, errorsMessages: broken.map(({ rule }) => rule) };

  recipient.add({ messageInfo: text });
  if (recipient.conversation) answerLater(world, recipient.conversation, text);
  return { success: true };
}

function ownConversation({ world, account, params }: MemberCall, studentKey: string) {
  const conversation = findConversation(world, params.number(studentKey), account);
  if (!conversation) throw new HttpError(404, 'No such conversation');
  return conversation;
}

const allThreadsOf = (world: World, account: Account) =>
  [...threadsOf(world, account), ...groupThreadsOf(world, account)].sort(latestFirst);

const rowOf = (world: World, thread: Conversation | GroupThread) =>
  'group' in thread ? groupRowOf(world, thread) : threadRowOf(thread);

/** Counted from the newest, and listed oldest first. */
function pageOf(thread: Thread, params: Params, [offset, limit] = ['offset', 'limit']) {
  const { messages } = thread;
  const end = Math.max(0, messages.length - params.number(offset, 0));
  const page = messages.slice(Math.max(0, end - params.number(limit, 10)), end);
  return page.map((message) => messageOnWire(thread, message));
}

function findMessage(world: World, account: Account, msgId: number | undefined) {
  for (const thread of allThreadsOf(world, account)) {
    const message = thread.messages.findLast((candidate) => candidate.msgId === msgId);
    if (message) return { thread, message };
  }
  return undefined;
}

function changeBlock({ world, account, params }: MemberCall, isBlocked: boolean): ServerReply {
  const conversation = findConversation(world, params.number('toMemberId'), account);
  // Only the student can lift the student's block.
  if (!conversation || conversation.facts.blockedMemberId === account.memberId) return { success: false };
  conversation.facts.blockedMemberId = isBlocked ? conversation.enquiry.student.seekerMemberId : null;
  return { success: true };
}
