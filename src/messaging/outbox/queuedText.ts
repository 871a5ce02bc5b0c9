import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { plainText } from '@/widgets/html/readHtml';
import { type ChatMessage, CREATED_PATTERN } from '../chatMessage';

/** A text of the provider's that the server has not listed yet. */
export type QueuedText = {
  id: number;
  body: string;
  queuedAt: number;
  /** "accepted": the server said yes, and its copy is still to arrive. */
  state: 'accepted' | 'sending' | 'failed';
  /** It has been shown as failed, so this is a retry. */
  hasFailed?: boolean;
  /** The server's reason. May hold markup. */
  refusal?: string;
  /** The newest message known when it was sent: only a later one can be its copy. */
  afterMessageId?: number;
  /** Messages that are known to be the copies of other texts with the same words. */
  twinCopyIds?: number[];
};

const SUREST_FIRST = ['accepted', 'sending', 'failed'];
const LATEST_ARRIVAL = 2 * 60_000;

/**
 * The server's copies of queued texts. A message carries no id of ours, so a copy is an own message with
 * the same words that came into being later. Each message is the copy of one text at most.
 */
export function findCopies(texts: QueuedText[], newestFirst: ChatMessage[]) {
  const copies = new Map<QueuedText, ChatMessage>();
  const surestFirst = SUREST_FIRST.flatMap((state) => texts.filter((text) => text.state === state));
  for (const text of surestFirst) {
    const taken = [...copies.values()].map(({ msgId }) => msgId);
    const copy = newestFirst.findLast((message) => isCopy(message, text) && !taken.includes(message.msgId));
    if (copy) copies.set(text, copy);
  }
  return copies;
}

export function isLaterThan(message: ChatMessage, { afterMessageId, queuedAt }: QueuedText) {
  if (afterMessageId !== undefined) return message.msgId === undefined || message.msgId > afterMessageId;
  return createdAt(message) > queuedAt - 1000;
}

function isCopy(message: ChatMessage, text: QueuedText) {
  const { itemType, type, msgId, messageInfo = '' } = message;
  if (itemType !== 'OUT' || type !== 'MESSAGE' || msgId === undefined || !isLaterThan(message, text))
    return false;
  if (text.twinCopyIds?.includes(msgId)) return false;
  // Without an id to go by the two clocks are compared, which may stand in different time zones.
  if (text.afterMessageId === undefined && createdAt(message) > text.queuedAt + LATEST_ARRIVAL) return false;
  // The server may have escaped the text, or turned its line feeds and addresses into markup.
  return [messageInfo, plainText(messageInfo)].some((listed) => hasSameWords(listed, text.body));
}

export const hasSameWords = (one: string, other: string) => wordsOf(one) === wordsOf(other);

const wordsOf = (text: string) => text.replace(/\s+/g, ' ').trim();

const createdAt = ({ createdDateForApp }: ChatMessage) =>
  parseDate(createdDateForApp, CREATED_PATTERN)?.getTime() ?? 0;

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
