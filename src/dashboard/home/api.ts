import { readEnquiryCounts } from '@/services/account/enquiryCounts';
import { number, record } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  GET_DASHBOARD_TAB_INFO: readEnquiryCounts,
  FETCH_ENQUIRY_COUNT: record({ newDashboardEnquiriesCount: number }),
});

export const loadTabCounts = () => server.post('GET_DASHBOARD_TAB_INFO', {});

export const loadNewEnquiryCount = () => server.get('FETCH_ENQUIRY_COUNT');
