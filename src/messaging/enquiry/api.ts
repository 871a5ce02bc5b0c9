import { page, record, required } from '@/services/network/fields';
import { Refusal } from '@/services/network/RequestError';
import { accepted, errorMarkup, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { readMessage } from '../chatMessage';
import type { Id } from '../routes';

export const server = requestsOf({
  /** Oldest first. */
  GET_MESSAGE_LIST: record({ data: required(record({ dataList: required(page(readMessage)) })) }),
  MESSAGE_REPLY: serverReply,
  SEND_READ_EVENT_MESSAGE: anyAnswer,
});

export const loadEnquiryMessages = async (id: Id | undefined, offset: number, max: number) =>
  (await server.get('GET_MESSAGE_LIST', { OFFSET: offset, MAX: max, id })).data.dataList;

/** A refusal keeps its markup. */
export async function replyToEnquiry(enquiryId: Id | undefined, messageText: string, signal: AbortSignal) {
  const reply = await server.post('MESSAGE_REPLY', { enquiryId, messageText }, { signal });
  if (accepted(reply)) return;
  // Beside its reasons the server may send a text that gives none.
  const { errorsMessages } = reply;
  throw new Refusal(errorMarkup({ errorsMessages }) || errorMarkup(reply));
}

export const markEnquiryMessagesRead = (toMemberId: Id) =>
  server.post('SEND_READ_EVENT_MESSAGE', { toMemberId });
