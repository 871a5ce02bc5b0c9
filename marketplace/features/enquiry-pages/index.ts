export { enquiryPages, onEnquiry } from './enquiryPages';
export { responder, termsOf, type Viewing } from './terms';
export { transactionPage } from './transactionPage';
