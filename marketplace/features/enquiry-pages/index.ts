export { enquiryPages, onEnquiry } from './enquiryPages';
export { followUp } from './followUp';
export { transactionPage } from './transactionPage';
