import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type EnquiryDetailRoutes = {
  EnquiryDetailPage: OpenParams;
  ContactedMessageBoxPage: OpenParams;
  HiredMessageBoxPage: OpenParams;
  SendProposalPage: OpenParams;
  ReportInaccuratePage: OpenParams;
  EnquiryConvertedOrNotPage: OpenParams;
  EnquiryNotConvertedPage: OpenParams;
  ReportInvalidStudentPhoneNotFoundPage: OpenParams;
  RejectDemo: OpenParams;
};

export const enquiryDetailRoutes: RouteRows<EnquiryDetailRoutes> = {
  EnquiryDetailPage: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
  ContactedMessageBoxPage: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
  HiredMessageBoxPage: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
  SendProposalPage: { stack: 'App', header: 'navigationOptionWithBack' },
  ReportInaccuratePage: { stack: 'App', header: 'noHeaderStyle' },
  EnquiryConvertedOrNotPage: { stack: 'App', header: 'noHeaderStyle' },
  EnquiryNotConvertedPage: { stack: 'App', header: 'noHeaderStyle' },
  ReportInvalidStudentPhoneNotFoundPage: { stack: 'App', header: 'noHeaderStyle' },
  RejectDemo: { stack: 'App', header: 'noHeaderStyle' },
};
