export { deactivationEndOf, inbox, inboxFields } from './inbox';
export { listItemOf, postedText } from './listItem';
