export { attachments } from './attachments';
export { maskedNumberOf, studentCalls } from './calls';
export { chat, unreadMessagesOf } from './chat';
export { groupChat, unreadCountOfGroup } from './groupThreads';
export { sharedRecordings } from './recordings';
export { addMessage, conversationOf, unreadCountOf } from './table';
