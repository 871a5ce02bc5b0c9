import type { RouteRows } from '@/services/navigation/routes';

export type EnquiriesRoutes = {
  ArchivedEnquiryPage: { showClosedEnq?: boolean; enqCount?: number };
  ReducedEnquiryList: { enqCount?: number };
};

const screens = () => import('./screens');

export const enquiriesRoutes: RouteRows<EnquiriesRoutes> = {
  ArchivedEnquiryPage: {
    subject: ({ showClosedEnq }) => (showClosedEnq ? 'closed' : 'archived'),
    screen: () => screens().then((m) => m.ArchivedEnquiryPage),
  },
  ReducedEnquiryList: { screen: () => screens().then((m) => m.ReducedEnquiryPage) },
};
