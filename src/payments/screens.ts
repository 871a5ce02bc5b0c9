export { SendPaymentRequestScreen } from './after-class/SendPaymentRequestScreen';
export { SendRequestPaymentPage } from './request/SendRequestPaymentPage';
export { TermsAndConditions } from './secure-pay/TermsAndConditions';
export { StudentPaymentsView } from './summary/StudentPaymentsView';
