export * from './enquiry';
export { inbox, inboxFields, unreadMessages } from './inbox';
export { listItemOf, postedText } from './listItem';
export {
  addEnquiry,
  enquiries,
  enquiriesOf,
  findEnquiry,
  isListName,
  type ListName,
  listOf,
  ownEnquiry,
} from './table';
