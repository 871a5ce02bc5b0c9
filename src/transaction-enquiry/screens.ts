export { TransactionEnquiryPage } from './TransactionEnquiryPage';
