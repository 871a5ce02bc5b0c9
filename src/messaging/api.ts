import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import {
  anything,
  either,
  flag,
  list,
  number,
  page,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { payOnce } from '@/services/network/payOnce';
import { Refusal } from '@/services/network/RequestError';
import {
  accepted,
  errorMarkup,
  errorText,
  replyWith,
  type ServerReply,
  serverReply,
} from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { textOf } from '@/services/textFormats';
import { readMessage } from './chatMessage';
import type { Id } from './routes';

export type MessageThread = ValueOf<typeof readThread>;

const readThread = record({
  enquiryId: textOrNumber,
  name: text,
  categoryName: text,
  messageMemberType: text,
  enquiryType: text,
  masterClassTitle: text,
  enquiryStatus: text,
  messageThreadId: textOrNumber,
  seekerMemberId: textOrNumber,
  attendeeId: textOrNumber,
  /** A colour that begins with "#", or the address of a picture. */
  imageUrl: text,
  batchId: textOrNumber,
  batchName: text,
  batchColour: text,
  topicName: text,
  unreadMessageCount: number,
  // Of the latest message.
  date: textOrNumber,
  type: text,
  messageStatus: text,
  messageRead: flag,
  messageBody: text,
});

export type ConversationReply = ValueOf<typeof readConversation>;

export const readConversation = replyWith({
  /** Oldest first. */
  messageData: page(readMessage),
  msgThrdId: textOrNumber,
  latestMessageId: number,
  attendeeId: either(textOrNumber, list(textOrNumber)),
  blockedMemberId: textOrNumber,
  isOtherMemberDeleted: flag,
  isAccountTemporarilyBlocked: flag,
  isAccountPermanentlyBlocked: flag,
  isInternationalNumber: flag,
  showWhatsAppMsgLink: flag,
  /** The student takes WhatsApp messages. */
  whatsAppOptdIn: flag,
  showCallRecordings: flag,
  // Of a group.
  messageThread: record({ id: textOrNumber }),
  batchName: text,
  courseName: text,
  /** The students' names. */
  attendeeData: list(text),
  participantsIds: list(textOrNumber),
});

const readRelay = replyWith({ notificationStatus: anything });

export const server = requestsOf({
  GET_ENQUIRY_MESSAGES: record({ messageList: page(readThread), totalCount: number }),
  SEARCH_IN_USER_MESSAGES: list(readThread),
  GET_TUTOR_MESSAGES: readConversation,
  SEND_READ_EVENT_MESSAGE: anyAnswer,
  STUDENT_SEND_MESSAGE_REQUEST: serverReply,
  DELETE_MESSAGE_CONTENT: serverReply,
  SEND_WHATAPP_MESSAGE: readRelay,
  OPEN_ATTACHMENT_FILE: replyWith({ url: text, canDownload: flag }),
  HIRED_YES: serverReply,
  BLOCK_USER: serverReply,
  REPORT_AND_BLOCK_USER: serverReply,
  STUDENT_DETAIL: record({ data: record({ phone: text }) }),
  ENQUIRY_HEADER_DETAILS: record({ data: record({ phoneNumber: text }) }),
});

export const loadThreads = (offset: number, max: number) =>
  server.post('GET_ENQUIRY_MESSAGES', { offset, max });

export const loadMatchingThreads = (name: string) => server.get('SEARCH_IN_USER_MESSAGES', { name });

export const loadConversation = (place: {
  offset: number;
  limit: number;
  seekerMemberId: Id;
  latestMessageId: number;
}) => server.get('GET_TUTOR_MESSAGES', place);

export const sendReadEvent = (msgThreadId: Id | undefined, toMemberId: Id) =>
  server.get('SEND_READ_EVENT_MESSAGE', { msgThreadId, toMemberId });

/**
 * Waits far longer than the provider is kept waiting: a late answer still says what became of the text.
 * A refusal keeps its markup.
 */
export async function postMessage(
  message: ({ seekerMemberId: Id; enquiryId?: Id } | { batchId: Id } | { attendeeId: Id }) & {
    message: string;
  },
  signal?: AbortSignal,
) {
  const reply = await server.post('STUDENT_SEND_MESSAGE_REQUEST', message, { timeout: 60_000, signal });
  if (!accepted(reply) && !accepted(reply, 'status')) throw new Refusal(refusalOf(reply));
}

function refusalOf(reply: ServerReply) {
  const listed = [reply.errorsMessages].flat().map(textOf).filter(Boolean);
  return listed.join('<br>') || reply.errorMessage || errorMarkup(reply) || SOMETHING_WENT_WRONG;
}

export const deleteMessage = async (id: number, type: 'DELETE_FOR_EVERYONE' | null) =>
  doneIfAccepted(await server.get('DELETE_MESSAGE_CONTENT', { id, type }));

export async function relayToWhatsApp(message: {
  messageThreadId?: Id;
  toMemberId?: Id;
  enquiryId?: Id;
  messageId?: number;
}) {
  const reply: ValueOf<typeof readRelay> = await payOnce(
    `WhatsApp message ${message.messageId}`,
    'Your earlier message is still being sent.',
    () => server.get('SEND_WHATAPP_MESSAGE', message),
  );
  if (!reply.notificationStatus) throw new Refusal(errorText(reply));
}

export const loadAttachment = (id: Id | undefined) => server.get('OPEN_ATTACHMENT_FILE', { id });

export const confirmHired = async (enquiryId: Id | undefined) =>
  doneUnlessRefused(await server.post('HIRED_YES', { enquiryId }));

export type BlockChange = 'BLOCK' | 'UNBLOCK' | 'REPORT';

export async function changeBlock(change: BlockChange, threadId: Id | undefined, toMemberId: Id) {
  const reply = await server.get(change === 'REPORT' ? 'REPORT_AND_BLOCK_USER' : 'BLOCK_USER', {
    // The server spells it so.
    messsageThreadId: threadId,
    toMemberId,
    type: change === 'UNBLOCK' ? 'UNBLOCK' : 'BLOCK',
  });
  return doneIfAccepted(reply);
}

export const loadStudentPhone = async (id: Id) => (await server.get('STUDENT_DETAIL', { id })).data?.phone;

export const loadEnquirerPhone = async (id: Id | undefined) =>
  (await server.get('ENQUIRY_HEADER_DETAILS', { id })).data?.phoneNumber;
