import type { RouteRows } from '@/services/navigation/routes';

export type EnquiriesRoutes = {
  ArchivedEnquiryPage: { showClosedEnq?: boolean; enqCount?: number };
  ReducedEnquiryList: { enqCount?: number };
};

export const enquiriesRoutes: RouteRows<EnquiriesRoutes> = {
  ArchivedEnquiryPage: { stack: 'App', header: 'navigationOptionWithBack' },
  ReducedEnquiryList: { stack: 'App', header: 'navigationOptionWithBack' },
};
