import { type ChatMessage, keyOf } from '../chatMessage';
import type { ChatEvent } from '../socket/readFrame';

// Every list here holds the newest message first. A message that has not changed keeps its identity,
// so that its bubble is not drawn again.

/** Doing it twice is doing it once. */
export function withEvent(held: ChatMessage[], event: ChatEvent): ChatMessage[] {
  switch (event.kind) {
    case 'message':
      return withNewMessage(held, event.message);
    case 'read':
      return held.map((message) => (message.isRead ? message : { ...message, isRead: true }));
    default:
      return held;
  }
}

function withNewMessage(held: ChatMessage[], message: ChatMessage) {
  if (held.some((other) => keyOf(other) === keyOf(message))) return held;
  const place = held.findIndex((other) => !isNewer(other, message));
  return place < 0 ? [...held, message] : [...held.slice(0, place), message, ...held.slice(place)];
}

/** The held messages that go on where the first page ends; none when there may be a gap between the two. */
export function behindFirstPage(held: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const oldest = page.at(-1);
  const place = oldest ? held.findIndex((message) => keyOf(message) === keyOf(oldest)) : -1;
  return place < 0 ? [] : held.slice(place + 1);
}

/** Messages written since the first page push newer ones into a later page; those are left out. */
export function withOlderPage(held: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const oldest = held.at(-1);
  return withoutDoubles([...held, ...page.filter((message) => !oldest || !isNewer(message, oldest))]);
}

export function withoutDoubles(messages: ChatMessage[]): ChatMessage[] {
  const seen = new Set<string>();
  return messages.filter((message) => !seen.has(keyOf(message)) && seen.add(keyOf(message)));
}

function isNewer(one: ChatMessage, other: ChatMessage) {
  const hasLaterId = one.msgId !== undefined && other.msgId !== undefined && one.msgId > other.msgId;
  return hasLaterId && (one.createdDateForApp ?? '') >= (other.createdDateForApp ?? '');
}
