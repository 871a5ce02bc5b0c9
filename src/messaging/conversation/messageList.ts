import { type ChatMessage, keyOf } from '../chatMessage';

// Every list here holds the newest message first. A message that has not changed keeps its identity,
// so that its bubble is not drawn again.

export const asRead = (message: ChatMessage) => (message.isRead ? message : { ...message, isRead: true });

export function keepingUnchanged(held: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const before = new Map(held.map((message) => [keyOf(message), message]));
  return page.map((message) => {
    const same = before.get(keyOf(message));
    return same && JSON.stringify(same) === JSON.stringify(message) ? same : message;
  });
}

/** Whether one older page goes on from both. */
export function endAlike(one: ChatMessage[], other: ChatMessage[]) {
  const [last, otherLast] = [one.at(-1), other.at(-1)];
  return last !== undefined && otherLast !== undefined && keyOf(last) === keyOf(otherLast);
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
