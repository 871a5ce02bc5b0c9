import {
  amount,
  either,
  exactFlag,
  type Field,
  number,
  oneOf,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';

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
export type ServerMessage = ValueOf<typeof readMessage>;

export type ChatMessage = ServerMessage & {
  // Added on the device.
  /** The outbox's id of a message that the server has not listed yet. */
  id?: number;
  isSending?: boolean;
  isMessageFailed?: boolean;
  /** Why the server refused to take a failed message. May hold markup. */
  refusal?: string;
};

export const readMessage = record({
  msgId: (given) => number(given) || undefined,
  msgThrdId: number,
  itemType: oneOf('IN', 'OUT', 'SYSTEM'),
  /** A kind that the app does not know stays as it came. */
  type: text as Field<MessageKind>,
  /** May hold markup. */
  messageInfo: text,
  name: text,
  /** A date to show as it is. */
  created: text,
  /** "YYYY-MM-DD HH:mm:ss" */
  createdDateForApp: text,
  status: oneOf('ACTIVE', 'PENDING', 'REJECTED'),
  reason: text,
  isRead: either(exactFlag, number),
  isViolated: either(exactFlag, number),
  /** Not empty once the message is deleted: what stands in its place. */
  deletedMessageBody: text,
  /** The four letters "null" for a message that was never relayed. */
  whatsappMsgStatus: text,
  /** The JSON text of `{ contentType, contentName, unitId }`. */
  attachmentDetails: text,
  /** Such as "2.0 MB". */
  size: text,
  fileContentUrl: text,
  iconUrl: text,
  contentName: text,
  /** Minutes. */
  totalTime: number,
  liveClassId: textOrNumber,
  /** The JSON text of `{ callReceived }`. */
  callDetails: text,
  dailStatus: text,
  callRecordingUrl: text,
  /** Seconds. */
  dialCallDuration: textOrNumber,
  detectedNumber: text,
  currencyCode: text,
  amount: amount,
});

/** What tells one message from another. The marketplace's own prompts may come without an id. */
export function keyOf({ msgId, id, type, createdDateForApp, messageInfo }: ChatMessage): string {
  if (msgId !== undefined) return String(msgId);
  return id === undefined ? `${type} ${createdDateForApp} ${messageInfo}` : `unsent ${id}`;
}

/** 0 when there is none. */
export const newestIdOf = (messages: ChatMessage[]) =>
  messages.reduce((newest, { msgId = 0 }) => Math.max(newest, msgId), 0);

export const CREATED_PATTERN = 'YYYY-MM-DD HH:mm:ss';

/** Nothing for a text that is not JSON. */
export function parseJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}
