import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type TransactionEnquiryRoutes = {
  TrialLinkScreen: OpenParams;
  TransactionEnquiryPage: OpenParams;
};

export const transactionEnquiryRoutes: RouteRows<TransactionEnquiryRoutes> = {
  TrialLinkScreen: { stack: 'App', header: 'navigationOptionWithBack' },
  TransactionEnquiryPage: { stack: 'App', header: 'navigationOptionWithBack', subject: 'enquiryId' },
};
