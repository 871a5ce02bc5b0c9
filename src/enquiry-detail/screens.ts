export { EnquiryConvertedOrNotPage } from './outcome/EnquiryConvertedOrNotPage';
export { EnquiryNotConvertedPage } from './outcome/EnquiryNotConvertedPage';
export { ContactedMessageBoxPage } from './pages/ContactedMessageBoxPage';
export { EnquiryDetailPage } from './pages/EnquiryDetailPage';
export { SendProposalPage } from './proposal/SendProposalPage';
export { ReportInaccuratePage } from './report/ReportInaccuratePage';
export { ReportInvalidStudentPhoneNotFoundPage } from './report/ReportInvalidStudentPhoneNotFoundPage';
