import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { createRequest, getJson, postJson } from '@/services/network/ApiUtil';
import { RequestError } from '@/services/network/RequestError';
import type { ServerReply } from '@/services/network/readReply';
import type { ChatMessage } from './chatMessage';
import type { ChatEnquiry, Id } from './routes';

export type MessageThread = ChatEnquiry & {
  messageThreadId?: Id;
  seekerMemberId?: Id;
  attendeeId?: Id | null;
  showAttachment?: boolean;
  /** A colour that begins with "#", or the address of a picture. */
  imageUrl?: string;
  batchId?: Id | null;
  batchName?: string;
  batchColour?: string;
  topicName?: string;
  unreadMessageCount?: number;
  // Of the latest message.
  date?: string | number;
  type?: string;
  messageStatus?: string;
  messageRead?: boolean;
  messageBody?: string;
};

export type ThreadsReply = { messageList?: MessageThread[]; totalCount?: number };

export type ConversationReply = ServerReply & {
  /** Oldest first. */
  messageData?: ChatMessage[];
  msgThrdId?: Id | null;
  latestMessageId?: number;
  attendeeId?: Id | Id[] | null;
  blockedMemberId?: Id | null;
  isOtherMemberDeleted?: boolean;
  isAccountTemporarilyBlocked?: boolean;
  isAccountPermanentlyBlocked?: boolean;
  isInternationalNumber?: boolean;
  showWhatsAppMsgLink?: boolean;
  /** The student takes WhatsApp messages. */
  whatsAppOptdIn?: boolean;
  showCallRecordings?: boolean;
};

export type AttachmentReply = ServerReply & { url?: string; canDownload?: boolean };
export type RelayReply = ServerReply & { notificationStatus?: unknown };
export type StudentPhoneReply = { data?: { phone?: string } };

export const loadThreads = (offset: number, max: number) =>
  postJson<ThreadsReply>(ApiEndpoints.GET_ENQUIRY_MESSAGES, { offset, max });

export async function searchThreads(name: string) {
  const rows = await getJson<MessageThread[]>(ApiEndpoints.SEARCH_IN_USER_MESSAGES, { name });
  if (!Array.isArray(rows)) throw new RequestError('unusable', 'The search found no list');
  return rows;
}

export const loadConversation = (page: {
  offset: number;
  limit: number;
  seekerMemberId: Id;
  latestMessageId: number;
}) => getJson<ConversationReply>(ApiEndpoints.GET_TUTOR_MESSAGES, page);

export const sendReadEvent = (msgThreadId: Id | undefined, toMemberId: Id) =>
  createRequest(ApiEndpoints.SEND_READ_EVENT_MESSAGE, 'GET', { msgThreadId, toMemberId });

/** Waits far longer than the provider is kept waiting: a late answer still says what became of the text. */
export const postMessage = (
  message: { seekerMemberId: Id; enquiryId?: Id; message: string },
  signal: AbortSignal,
) => postJson<ServerReply>(ApiEndpoints.STUDENT_SEND_MESSAGE_REQUEST, message, { timeout: 60_000, signal });

export const deleteMessage = (id: number, type: 'DELETE_FOR_EVERYONE' | null) =>
  getJson<ServerReply>(ApiEndpoints.DELETE_MESSAGE_CONTENT, { id, type });

export const relayToWhatsApp = (message: {
  messageThreadId?: Id;
  toMemberId?: Id;
  enquiryId?: Id;
  messageId?: number;
}) => getJson<RelayReply>(ApiEndpoints.SEND_WHATAPP_MESSAGE, message);

export const requestAttachment = (id: Id | undefined) =>
  getJson<AttachmentReply>(ApiEndpoints.OPEN_ATTACHMENT_FILE, { id });

export const confirmHired = (enquiryId: Id | undefined) =>
  postJson<ServerReply>(ApiEndpoints.HIRED_YES, { enquiryId });

export type BlockChange = 'BLOCK' | 'UNBLOCK' | 'REPORT';

export const changeBlock = (change: BlockChange, threadId: Id | undefined, toMemberId: Id) =>
  getJson<ServerReply>(change === 'REPORT' ? ApiEndpoints.REPORT_AND_BLOCK_USER : ApiEndpoints.BLOCK_USER, {
    // The server spells it so.
    messsageThreadId: threadId,
    toMemberId,
    type: change === 'UNBLOCK' ? 'UNBLOCK' : 'BLOCK',
  });

export const loadStudentPhone = async (id: Id | undefined) =>
  (await getJson<StudentPhoneReply>(ApiEndpoints.STUDENT_DETAIL, { id })).data?.phone;

export const loadEnquirerPhone = async (id: Id | undefined) =>
  (await getJson<{ data?: { phoneNumber?: string } }>(ApiEndpoints.ENQUIRY_HEADER_DETAILS, { id })).data
    ?.phoneNumber;
