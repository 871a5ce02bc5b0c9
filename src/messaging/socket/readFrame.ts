import { isRecord } from '@/services/network/fields';
import { textOf } from '@/services/textFormats';
import { type ChatMessage, parseJson, readMessage, type StatusUpdate } from '../chatMessage';

export type ChatEvent =
  | { kind: 'statuses'; updates: StatusUpdate[] }
  | { kind: 'typing'; isTyping: boolean; name?: string }
  | { kind: 'read' }
  | { kind: 'message'; message: ChatMessage };

/** Nothing for a frame that cannot be read. Its `data` may be the event itself or the JSON text of it. */
export function readFrame(body: string): ChatEvent | undefined {
  const frame = parseJson(body);
  if (!isRecord(frame)) return undefined;
  const data = typeof frame.data === 'string' ? parseJson(frame.data) : frame.data;

  if (Array.isArray(data)) return { kind: 'statuses', updates: data.filter(isRecord) as StatusUpdate[] };
  if (!isRecord(data)) return undefined;
  if (typeof data.isUserTyping === 'boolean') {
    return { kind: 'typing', isTyping: data.isUserTyping, name: textOf(data.name) };
  }
  if (data.messagesRead === true) return { kind: 'read' };
  const message = readMessage(data);
  return message?.itemType ? { kind: 'message', message } : undefined;
}
