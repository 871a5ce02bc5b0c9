import { isRecord } from '@/services/network/fields';
import { type ChatMessage, type MessageKind, parseJson } from '../chatMessage';
import type { MessageProps } from './MessageHost';

type MessageLook = 'deleted' | 'bubble' | 'callEntry' | 'notice' | 'prompt';

const PERSONAL_LOOKS = new Map<MessageKind | undefined, MessageLook>([
  ['MESSAGE', 'bubble'],
  ['ATTACHMENT', 'bubble'],
  ['CLASS_RECORDING', 'bubble'],
  ['INSTANT_CALL', 'bubble'],
  ['PAYMENT_LINK', 'bubble'],
  ['VIRTUAL_CALL', 'bubble'],
  ['CALL', 'callEntry'],
]);
const SYSTEM_LOOKS = new Map<MessageKind | undefined, MessageLook>([
  ['REPORTED', 'notice'],
  ['CONVERTED', 'prompt'],
  ['SEEKERHIRED', 'prompt'],
]);

/** Nothing for a message that is not drawn at all. */
export function lookOf(message: ChatMessage): MessageLook | undefined {
  const { itemType, type, deletedMessageBody } = message;
  if (deletedMessageBody) return 'deleted';
  if (itemType === 'SYSTEM') return SYSTEM_LOOKS.get(type);
  const isHeldBack = itemType === 'IN' && isUndelivered(message.status) && !isViolated(message);
  return (itemType === 'IN' || itemType === 'OUT') && !isHeldBack ? PERSONAL_LOOKS.get(type) : undefined;
}

export const isUndelivered = (status: unknown) => status === 'PENDING' || status === 'REJECTED';

export const isViolated = (message: ChatMessage) => Number(message.isViolated) === 1;

type Violation = { title: string; detail: string; removed: string; copy?: string };

const CONTACT_DETAIL = 'Sharing of phone number or email is not allowed.';
const VIOLATIONS = new Map<string | undefined, Violation>([
  [
    'Email address',
    {
      title: 'Email address detected',
      detail: CONTACT_DETAIL,
      removed: 'This message has been removed by the system for attempting to share an email address.',
      copy: 'We have detected attempts to share an email address over a series of messages by you.',
    },
  ],
  [
    'Phone number',
    {
      title: 'Phone Number detected',
      detail: CONTACT_DETAIL,
      removed: 'This message has been removed by the system for attempting to share a phone number.',
      copy: 'We have detected attempts to share a phone number over a series of messages by you.',
    },
  ],
  [
    'Inappropriate Language',
    {
      title: 'Inappropriate Language detected',
      detail: 'Use of Inappropriate Language is not allowed.',
      removed: 'This message has been removed by the system for attempting to share inappropriate launguage.',
    },
  ],
]);
const OTHER_VIOLATION: Violation = {
  title: 'Personal Information detected',
  detail: 'Sharing of personal information is not allowed.',
  removed: 'This message has been removed by the system for attempting to share personal information.',
};

export function violationOf(message: ChatMessage) {
  const { title, removed, detail, copy } = VIOLATIONS.get(message.reason) ?? OTHER_VIOLATION;
  return { title, removed, explanation: (isViolated(message) && copy) || detail };
}

/** Nothing where the message has no WhatsApp block. */
export function relayStateOf({ item, showWhatsAppMsgLink, latestMessageId }: MessageProps) {
  const isLatestOwnText =
    item.type === 'MESSAGE' && item.itemType !== 'IN' && item.msgId === Number(latestMessageId);
  if (!showWhatsAppMsgLink || !isLatestOwnText || item.status !== 'ACTIVE' || item.isSending)
    return undefined;
  const status = item.whatsappMsgStatus || 'null';
  if (status === 'null' || status === 'FAILED') return 'offered';
  if (status === 'NOT_SENT' || status === 'SENT') return 'sent';
  return status === 'READ' ? 'read' : 'delivered';
}

/** "2.0 MB" is "2 MB"; "1.50 MB" stays. */
export const shortSize = (size: string) => size.replace(/^(\d+)\.0+(?= |$)/, '$1');

export function detailsOf(text: string | undefined) {
  const details = parseJson(text);
  return isRecord(details) ? details : undefined;
}

// A call link is never opened, whatever its scheme, but `SafeHtml` lets only web addresses and bare
// targets through. So each is cut down to what the chat reads of it.

export const withBareCallLinks = (html = '') =>
  html.replace(/(href\s*=\s*["']?)[^\s"'<>?]*(\?[^\s"'<>]*)?/gi, (link, start, query = '') =>
    query.includes('msgId') ? start + query : link,
  );

export const withOnlyCallLinks = (html = '') => html.replace(/<a\s[^<>]*>/gi, '<a href="#call">');
