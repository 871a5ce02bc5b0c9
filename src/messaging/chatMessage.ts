import { isRecord } from '@/services/network/fields';
import { textOf } from '@/services/textFormats';
import type { Id } from './routes';

/** The server writes flags as 0 and 1 in some replies. */
type Flag = boolean | number;

export type MessageKind =
  | 'MESSAGE'
  | 'ATTACHMENT'
  | 'CLASS_RECORDING'
  | 'INSTANT_CALL'
  | 'PAYMENT_LINK'
  | 'VIRTUAL_CALL'
  | 'CALL'
  | 'REPORTED'
  | 'CONVERTED'
  | 'SEEKERHIRED';

/** One message, as the conversation's pages and the socket carry it. */
export type ChatMessage = {
  msgId?: number;
  msgThrdId?: number;
  itemType?: 'IN' | 'OUT' | 'SYSTEM';
  type?: MessageKind;
  /** May hold markup. */
  messageInfo?: string;
  name?: string;
  /** A date to show as it is. */
  created?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  createdDateForApp?: string;
  status?: 'ACTIVE' | 'PENDING' | 'REJECTED';
  reason?: string;
  isRead?: Flag;
  isViolated?: Flag;
  /** Not empty once the message is deleted: what stands in its place. */
  deletedMessageBody?: string;
  /** The four letters "null" for a message that was never relayed. */
  whatsappMsgStatus?: string;
  /** The JSON text of `{ contentType, contentName, unitId }`. */
  attachmentDetails?: string;
  /** Such as "2.0 MB". */
  size?: string;
  fileContentUrl?: string;
  iconUrl?: string;
  contentName?: string;
  /** Minutes. */
  totalTime?: number;
  liveClassId?: Id;
  /** The JSON text of `{ callReceived }`. */
  callDetails?: string;
  dailStatus?: string;
  callRecordingUrl?: string;
  /** Seconds. */
  dialCallDuration?: number | string;
  detectedNumber?: string;
  currencyCode?: string;
  amount?: number;

  // Added on the device.
  /** The outbox's id of a message that the server has not listed yet. */
  id?: number;
  isSending?: boolean;
  isMessageFailed?: boolean;
  /** Why the server refused to take a failed message. May hold markup. */
  refusal?: string;
};

export type StatusUpdate = { messageId: Id } & Pick<ChatMessage, 'status' | 'reason'>;

const TEXT_FIELDS = [
  'messageInfo',
  'name',
  'created',
  'createdDateForApp',
  'reason',
  'deletedMessageBody',
  'attachmentDetails',
  'size',
  'fileContentUrl',
  'iconUrl',
  'contentName',
  'callDetails',
  'callRecordingUrl',
  'detectedNumber',
  'currencyCode',
] as const;

/** Messages from the server, made safe to draw: what is no record is left out, and texts are texts. */
export function readMessages(given: unknown[]): ChatMessage[] {
  return given.filter(isRecord).map((fields) => ({
    ...fields,
    ...Object.fromEntries(TEXT_FIELDS.map((field) => [field, textOf(fields[field])])),
    msgId: Number(fields.msgId) || undefined,
  }));
}

/** What tells one message from another. The marketplace's own prompts may come without an id. */
export function keyOf({ msgId, id, type, createdDateForApp, messageInfo }: ChatMessage): string {
  if (msgId !== undefined) return String(msgId);
  return id === undefined ? `${type} ${createdDateForApp} ${messageInfo}` : `unsent ${id}`;
}

export const CREATED_PATTERN = 'YYYY-MM-DD HH:mm:ss';

/** Nothing for a text that is not JSON. */
export function parseJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}
