import { isRecord } from '@/services/network/fields';
import { textOf } from '@/services/textFormats';
import { parseJson } from '../chatMessage';

export type ChatEvent =
  | { kind: 'typing'; isTyping: boolean; name?: string }
  | { kind: 'read' }
  /** There is something new that only the server can tell. */
  | { kind: 'news' };

/**
 * Nothing for a frame that cannot be read. Its `data` may be the event itself or the JSON text of it.
 * The socket may pass on whatever a student's client sends, so no message is taken from it.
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
  return { kind: data.messagesRead === true ? 'read' : 'news' };
}
