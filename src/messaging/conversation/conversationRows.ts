import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { lookOf } from '../bubble/messageRules';
import { type ChatMessage, CREATED_PATTERN, keyOf } from '../chatMessage';

/** A message, or without one the chip that opens a day. `day` is empty where the date cannot be read. */
export type ConversationRow = { key: string; day: string; message?: ChatMessage };

const DAY_PATTERN = 'DD MMM YYYY';

/**
 * What the list draws, from the top down. While older messages are to come, the oldest day has no chip:
 * it may not have begun there, and a chip that moved would move the reader's place.
 */
export function conversationRows(oldestFirst: ChatMessage[], isWhole: boolean, now: number) {
  const today = formatDate(now, DAY_PATTERN);
  const rows: ConversationRow[] = [];
  let openDay: string | undefined;
  for (const message of oldestFirst) {
    if (!lookOf(message)) continue;
    const date = dateOf(message);
    const day = date === today ? 'Today' : date;
    const key = keyOf(message);
    if (day && day !== openDay && (isWhole || rows.length > 0)) rows.push({ key: `day of ${key}`, day });
    openDay = day || openDay;
    rows.push({ key, day, message });
  }
  return rows;
}

// The rows are made again for every page and every new message, and reading a date is the dear part.
const dates = new WeakMap<ChatMessage, string>();

function dateOf(message: ChatMessage) {
  const date =
    dates.get(message) ?? formatDate(parseDate(message.createdDateForApp, CREATED_PATTERN), DAY_PATTERN);
  dates.set(message, date);
  return date;
}
