import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson, postJson } from '@/services/network/ApiUtil';
import type { EnquiryCounts } from '@/services/store/types';

export const fetchCount = () => postJson<Partial<EnquiryCounts>>(ApiEndpoints.GET_DASHBOARD_TAB_INFO, {});

export const fetchEnqCount = () =>
  getJson<{ newDashboardEnquiriesCount?: number }>(ApiEndpoints.FETCH_ENQUIRY_COUNT);
