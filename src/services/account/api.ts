import { requestsOf } from '../network/replies';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { store } from '../store/store';
import { readMembership, readTaughtHours, readUserDetails } from './types';

const replies = {
  GET_USER_DETAILS: readUserDetails,
  MY_MEMBERSHIP_PAGE: readMembership,
  GET_DASHBOARD_MESSAGE_HOURS_COUNT: readTaughtHours,
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    account: typeof replies;
  }
}

const server = requestsOf<'account'>(replies);

// Every tab's header asks for these at the same moment. A request from before coins were spent is
// never shared with a caller from after it.
const coinsVersion = () => store.getState().filter.planUpdateCount;

export const loadUserDetails = shareWhileUnderWay(() => server.get('GET_USER_DETAILS'), coinsVersion);

export const loadMembership = shareWhileUnderWay(() => server.get('MY_MEMBERSHIP_PAGE'), coinsVersion);

export const loadTaughtHours = shareWhileUnderWay(() => server.get('GET_DASHBOARD_MESSAGE_HOURS_COUNT'));
