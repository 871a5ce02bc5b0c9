export { contactGate } from './contactGate';
export { enquiryPages } from './enquiryPages';
export { followUp } from './followUp';
export { transactionPage } from './transactionPage';
