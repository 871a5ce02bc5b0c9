import { formatDate } from '@/services/dates/DateUtils';
import { plainText } from '@/widgets/html/readHtml';
import { type ChatMessage, CREATED_PATTERN } from '../chatMessage';

/** A text of the provider's that the server has not listed yet. */
export type QueuedText = {
  id: number;
  body: string;
  /** "accepted": the server said yes, and its copy is still to arrive. */
  state: 'accepted' | 'sending' | 'failed';
  /** It has been shown as failed, so this is a retry. */
  hasFailed?: boolean;
  /** The server's reason. May hold markup. */
  refusal?: string;
  /** The newest message known when it was last posted: only a later one can be its copy. Absent: it was never posted. */
  afterMessageId?: number;
  /** Its own copy, once that has been seen. */
  copyId?: number;
  /** Messages that are known to be the copies of other texts with the same words. */
  twinCopyIds?: number[];
};

/** A later text has fewer messages to choose from, so an earlier one must not take its copy. */
const whoChoosesFirst = (one: QueuedText, other: QueuedText) =>
  Number(other.state === 'accepted') - Number(one.state === 'accepted') ||
  (other.afterMessageId ?? 0) - (one.afterMessageId ?? 0) ||
  Number(other.state === 'sending') - Number(one.state === 'sending');

/**
 * The server's copies of queued texts. A message carries no id of ours, so a copy is an own message with
 * the same words that came into being later. Each message is the copy of one text at most.
 */
export function findCopies(texts: QueuedText[], newestFirst: ChatMessage[]) {
  const copies = new Map<QueuedText, ChatMessage>();
  for (const text of [...texts].sort(whoChoosesFirst)) {
    const taken = [...copies.values()].map(({ msgId }) => msgId);
    const copy = newestFirst.findLast((message) => isCopy(message, text) && !taken.includes(message.msgId));
    if (copy) copies.set(text, copy);
  }
  return copies;
}

export function isLaterThan({ msgId }: ChatMessage, { afterMessageId }: QueuedText) {
  return afterMessageId !== undefined && (msgId === undefined || msgId > afterMessageId);
}

function isCopy(message: ChatMessage, text: QueuedText) {
  const { itemType, type, msgId } = message;
  if (text.copyId !== undefined) return msgId === text.copyId;
  if (itemType !== 'OUT' || type !== 'MESSAGE' || msgId === undefined || !isLaterThan(message, text))
    return false;
  return !text.twinCopyIds?.includes(msgId) && saysTheSame(message, text.body);
}

/** The server may have escaped the text, or turned its line feeds and addresses into markup. */
export const saysTheSame = ({ messageInfo = '' }: ChatMessage, body: string) =>
  [messageInfo, plainText(messageInfo, { isTyped: true })].some((listed) => hasSameWords(listed, body));

export const hasSameWords = (one: string, other: string) => wordsOf(one) === wordsOf(other);

const wordsOf = (text: string) => text.replace(/\s+/g, ' ').trim();

/** As a bubble draws it. It stands at the end of the conversation, so it is dated `now`. */
export function asMessage({ id, body, state, hasFailed, refusal }: QueuedText, now: number): ChatMessage {
  return {
    id,
    itemType: 'OUT',
    type: 'MESSAGE',
    messageInfo: body,
    created: formatDate(now, 'DD/MM/YYYY'),
    createdDateForApp: formatDate(now, CREATED_PATTERN),
    isRead: 0,
    isSending: state === 'sending',
    isMessageFailed: state !== 'accepted' && hasFailed,
    refusal,
  };
}
