import { ApiEndpoints } from '../network/ApiEndpoints';
import { getJson } from '../network/ApiUtil';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { store } from '../store/store';
import type { MembershipPage, TaughtHoursReply, UserDetailsReply } from './types';

// Every tab's header asks for these at the same moment. A request from before coins were spent is
// never shared with a caller from after it.
const coinsVersion = () => store.getState().filter.planUpdateCount;

export const loadUserDetails = shareWhileUnderWay(
  () => getJson<UserDetailsReply>(ApiEndpoints.GET_USER_DETAILS),
  coinsVersion,
);

export const loadMembership = shareWhileUnderWay(
  () => getJson<MembershipPage>(ApiEndpoints.MY_MEMBERSHIP_PAGE),
  coinsVersion,
);

export const loadTaughtHours = shareWhileUnderWay(() =>
  getJson<TaughtHoursReply>(ApiEndpoints.GET_DASHBOARD_MESSAGE_HOURS_COUNT),
);
