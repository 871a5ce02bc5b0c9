import { number, record } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  FETCH_ENQUIRY_COUNT: record({ newDashboardEnquiriesCount: number }),
});

export const loadNewEnquiryCount = () => server.get('FETCH_ENQUIRY_COUNT');
