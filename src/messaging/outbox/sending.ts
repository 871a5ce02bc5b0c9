import { plainText } from '@/widgets/html/readHtml';
import { detailsOf } from '../bubble/messageRules';
import type { ChatMessage } from '../chatMessage';
import type { Id } from '../routes';

/** A text, a file or a class recording on its way to a chat. */
export type Sending = {
  /** Counted from 1. One that an earlier run left has its row's id, a time in milliseconds: the two never meet. */
  id: number;
  /** What the server's copy of it is known by, since a message carries no id of ours. */
  look: string;
  /** What tells a file from another of its name: its size, or the ids of stored files that go together. */
  version?: string | number;
  /** Only a text has one. */
  body?: string;
  /** What the notice calls anything else when it has failed. */
  name?: string;
  /** "accepted": the server said yes, and its copy is still to be seen. */
  state: 'sending' | 'accepted' | 'failed';
  isRetry?: boolean;
  /** The server's reason. May hold markup. */
  refusal?: string;
  acceptedAt?: number;
  /** The chat's newest message when this was posted. Absent as long as the server cannot have it. */
  afterMessageId?: number;
  /** Calls it off. */
  request: AbortController;
};

export const lookOfText = (body: string) => `text ${body.replace(/\s+/g, ' ').trim()}`;
/** The server may have cleaned the name, and an upload writes a quote or the end of a line as its code. */
export const lookOfFile = (name: string) =>
  `file ${name.replace(/%(22|0a|0d)/gi, '').replace(/[^\p{L}\p{N}]/gu, '')}`;
export const lookOfRecording = (liveClassId: Id) => `recording ${liveClassId}`;

function looksOf({ type, messageInfo = '', attachmentDetails, liveClassId = '' }: ChatMessage): string[] {
  if (type === 'MESSAGE') {
    // The server may have escaped the text, or turned its line feeds and addresses into markup.
    return [messageInfo, plainText(messageInfo, { isTyped: true })].map(lookOfText);
  }
  if (type === 'CLASS_RECORDING') return [lookOfRecording(liveClassId)];
  return [lookOfFile(String(detailsOf(attachmentDetails)?.contentName))];
}

export function isAmong(messages: ChatMessage[], { look, afterMessageId }: Sending) {
  return (
    afterMessageId !== undefined &&
    messages.some(
      (message) =>
        message.itemType === 'OUT' &&
        (message.msgId ?? 0) > afterMessageId &&
        looksOf(message).includes(look),
    )
  );
}
