import type { RouteRows } from '@/services/navigation/routes';

export type EnquiriesRoutes = {
  ArchivedEnquiryPage: { showClosedEnq?: boolean; enqCount?: number };
  ReducedEnquiryList: { enqCount?: number };
};

export const enquiriesRoutes: RouteRows<EnquiriesRoutes> = {
  ArchivedEnquiryPage: {
    subject: ({ showClosedEnq }) => (showClosedEnq ? 'closed' : 'archived'),
    screen: () => import('./archive/ArchivedEnquiryPage').then((m) => m.ArchivedEnquiryPage),
  },
  ReducedEnquiryList: {
    screen: () => import('./newer-home/ReducedEnquiryList').then((m) => m.ReducedEnquiryPage),
  },
};
