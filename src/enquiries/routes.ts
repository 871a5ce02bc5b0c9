import type { RouteRows } from '@/services/navigation/routes';

export type EnquiriesRoutes = {
  ArchivedEnquiryPage: { showClosedEnq?: boolean; enqCount?: number };
  ReducedEnquiryList: { enqCount?: number };
};

const screens = () => import('./screens');

export const enquiriesRoutes: RouteRows<EnquiriesRoutes> = {
  ArchivedEnquiryPage: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    subject: ({ showClosedEnq }) => (showClosedEnq ? 'closed' : 'archived'),
    screen: () => screens().then((m) => m.ArchivedEnquiryPage),
  },
  ReducedEnquiryList: {
    stack: 'App',
    header: 'navigationOptionWithBack',
    screen: () => screens().then((m) => m.ReducedEnquiryPage),
  },
};
