export { enquiryPages, onEnquiry } from './enquiryPages';
export { followUp } from './followUp';
export { responder, termsOf, type Viewing } from './terms';
export { transactionPage } from './transactionPage';
