export { maskedNumberOf } from './calls';
export { chat } from './chat';
export type { Conversation, NewMessage, StoredMessage } from './conversation';
export { addMessage, conversationOf } from './table';
