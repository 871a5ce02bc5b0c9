import { readEnquiryCounts } from '@/services/account/enquiryCounts';
import { number, record } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

const replies = {
  GET_DASHBOARD_TAB_INFO: readEnquiryCounts,
  FETCH_ENQUIRY_COUNT: record({ newDashboardEnquiriesCount: number }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    homeTabs: typeof replies;
  }
}

const server = requestsOf<'homeTabs'>(replies);

export const loadTabCounts = () => server.post('GET_DASHBOARD_TAB_INFO', {});

export const loadNewEnquiryCount = () => server.get('FETCH_ENQUIRY_COUNT');
