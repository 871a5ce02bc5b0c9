export { home } from './home';
export { inboxNotices } from './inboxNotices';
export { supportAssistant } from './supportAssistant';
