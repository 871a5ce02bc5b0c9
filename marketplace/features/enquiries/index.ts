export { inbox, inboxFields, unreadMessages } from './inbox';
export { listItemOf, postedText } from './listItem';
