export { maskedNumberOf } from './calls';
export { chat } from './chat';
export { attendeeIdOf, type Conversation, type NewMessage, type StoredMessage } from './conversation';
export { addMessage, conversationOf } from './table';
