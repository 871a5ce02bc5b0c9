export { maskedNumberOf, studentCalls } from './calls';
export { chat } from './chat';
export type { Conversation, NewMessage, StoredMessage } from './conversation';
export { addMessage, conversationOf, unreadCountOf } from './table';
