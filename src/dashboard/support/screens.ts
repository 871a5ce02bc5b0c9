export { GoogleChatbotSupport } from './GoogleChatbotSupport';
export { ZendeskSupport } from './ZendeskSupport';
