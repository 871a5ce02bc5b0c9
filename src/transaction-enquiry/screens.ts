export { TransactionEnquiryPage } from './TransactionEnquiryPage';
export { TrialLinkScreen } from './trial/TrialLinkScreen';
