export { ArchivedEnquiryPage } from './archive/ArchivedEnquiryPage';
export { ReducedEnquiryPage } from './newer-home/ReducedEnquiryList';
