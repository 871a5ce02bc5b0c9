import { clock } from '../clock';
import { isAccountZoneKnown, setAccountZone } from '../dates/accountClock';
import { logFailure } from '../log';
import { record, text } from '../network/fields';
import { requestsOf } from '../network/replies';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { store } from '../store/store';
import { readMembership, readTaughtHours, readUserDetails } from './types';

const replies = {
  GET_USER_DETAILS: readUserDetails,
  MY_MEMBERSHIP_PAGE: readMembership,
  GET_DASHBOARD_MESSAGE_HOURS_COUNT: readTaughtHours,
  GET_CURRENT_TIMEZONE: record({ currentTime: text, currentTimezone: text, timeZoneShort: text }),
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

/** Whoever asks for it sets the account's clock, by which classes are read everywhere. */
export async function loadCurrentTimezone(options?: { isQuiet: boolean }) {
  const askedAt = clock.now();
  const zone = await server.get('GET_CURRENT_TIMEZONE', undefined, options);
  setAccountZone(zone.currentTime, askedAt);
  return zone;
}

const loadZoneQuietly = shareWhileUnderWay(() => loadCurrentTimezone({ isQuiet: true }));

/** Before class times are compared with the present. Never rejects; false when the zone could not be read. */
export async function knowAccountZone() {
  if (!isAccountZoneKnown()) {
    await loadZoneQuietly().catch((error) => logFailure("The account's time zone could not be read", error));
  }
  return isAccountZoneKnown();
}
