import { isRecord } from '@/services/network/fields';
import { textOf } from '@/services/textFormats';
import { lookOf } from '../bubble/messageRules';
import { type ChatMessage, parseJson, readMessage } from '../chatMessage';

export type ChatEvent =
  | { kind: 'typing'; isTyping: boolean; name?: string }
  | { kind: 'read' }
  | { kind: 'message'; message: ChatMessage }
  /** There is something new that only the server can tell. */
  | { kind: 'news' };

/**
 * Nothing for a frame that cannot be read. Its `data` may be the event itself or the JSON text of it.
 * The socket may pass on whatever a student's client sends, so nothing is taken from it but what a student may say.
 */
export function readFrame(body: string): ChatEvent | undefined {
  const frame = parseJson(body);
  if (!isRecord(frame)) return undefined;
  const data = typeof frame.data === 'string' ? parseJson(frame.data) : frame.data;

  if (Array.isArray(data)) return { kind: 'news' };
  if (!isRecord(data)) return undefined;
  if (typeof data.isUserTyping === 'boolean') {
    return { kind: 'typing', isTyping: data.isUserTyping, name: textOf(data.name) };
  }
  if (data.messagesRead === true) return { kind: 'read' };
  const message = readMessage(data);
  const look = message?.itemType === 'IN' && lookOf(message);
  return message && (look === 'bubble' || look === 'callEntry')
    ? { kind: 'message', message }
    : { kind: 'news' };
}
