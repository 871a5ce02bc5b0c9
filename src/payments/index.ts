export { sendPaymentReminder } from './request/api';
export { StudentAccountTransferTab } from './student/StudentAccountTransferTab';
export { StudentPaymentsTab } from './student/StudentPaymentsTab';
