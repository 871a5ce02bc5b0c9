import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type EnquiriesRoutes = {
  ArchivedEnquiryPage: OpenParams;
  ReducedEnquiryList: OpenParams;
};

export const enquiriesRoutes: RouteRows<EnquiriesRoutes> = {
  ArchivedEnquiryPage: { stack: 'App', header: 'navigationOptionWithBack' },
  ReducedEnquiryList: { stack: 'App', header: 'navigationOptionWithBack' },
};
