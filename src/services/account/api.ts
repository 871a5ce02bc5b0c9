import { clock } from '../clock';
import { isAccountZoneKnown, setAccountZone } from '../dates/accountClock';
import { logFailure } from '../log';
import { doneIfAccepted } from '../network/changes';
import {
  exactText,
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '../network/fields';
import { serverReply } from '../network/readReply';
import { requestsOf } from '../network/replies';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { newsCount } from '../news';
import { StorageUtils } from '../storage/StorageUtils';
import { readMembership, readTaughtHours, readUserDetails, type UserDetail } from './types';

export type CountryListReply = ValueOf<typeof readCountries>;

const readCountries = record({
  /** `label` holds name and dialling code, `value` the country's id. */
  countryList: list(record({ label: required(text), value: required(number) })),
  /** The id of the home country. */
  indiaId: number,
});

export type InternationalTutorInfo = ValueOf<typeof readInternationalTutor>;

const readInternationalTutor = record({
  isInternationalTutor: flag,
  currencySymbol: exactText,
  currencyCode: text,
  /** `countryCode` is the dialling code. */
  country: record({ id: number, name: text, countryCode: text }),
});

const readPhoneChange = record({
  /** Given only when the change was made. */
  newPhoneNumber: text,
  countryId: textOrNumber,
  duplicateNumber: flag,
  validatePhoneErrorMessage: text,
});

export type CountryId = number | string | null | undefined;

export const server = requestsOf({
  GET_USER_DETAILS: readUserDetails,
  MY_MEMBERSHIP_PAGE: readMembership,
  GET_DASHBOARD_MESSAGE_HOURS_COUNT: readTaughtHours,
  GET_CURRENT_TIMEZONE: record({ currentTime: text, currentTimezone: text, timeZoneShort: text }),
  GET_COUNTRY_CODE_LIST: readCountries,
  GET_INTERNATIONAL_TUTOR: readInternationalTutor,
  UPDATE_PHONE_NUMBER: readPhoneChange,
  UPDATE_EMAIL_ADDRESS: serverReply,
});

// Every tab's header asks for these at the same moment.
export const loadUserDetails = shareWhileUnderWay(() => server.get('GET_USER_DETAILS'), newsCount);

export const loadMembership = shareWhileUnderWay(async () => {
  const membership = await server.get('MY_MEMBERSHIP_PAGE');
  void StorageUtils.setreferralMaxAmount(membership.referralMaxAmount);
  return membership;
}, newsCount);

export const loadTaughtHours = shareWhileUnderWay(() => server.get('GET_DASHBOARD_MESSAGE_HOURS_COUNT'));

/** Whoever asks for it sets the account's clock, by which classes are read everywhere. */
export const loadCurrentTimezone = shareWhileUnderWay(async () => {
  const zone = await server.get('GET_CURRENT_TIMEZONE');
  // However late it comes, this very answer has told the clock when it was written.
  setAccountZone(zone.currentTime, clock.now(), zone.currentTimezone);
  return zone;
});

/**
 * Before class times are compared with the present. Never rejects; false when the zone could not be read. `anew` asks
 * also for a known one, which another phone may have changed.
 */
export async function knowAccountZone(anew = false) {
  if (anew || !isAccountZoneKnown()) {
    await loadCurrentTimezone().catch((error) =>
      logFailure("The account's time zone could not be read", error),
    );
  }
  return isAccountZoneKnown();
}

// A screen and the phone field inside it ask for these at the same moment.
export const loadCountries = shareWhileUnderWay(() => server.get('GET_COUNTRY_CODE_LIST'));

export const loadInternationalTutor = shareWhileUnderWay(() => server.get('GET_INTERNATIONAL_TUTOR'));

export function changePhoneNumber(user: UserDetail, phoneNumber: string, countryId: CountryId) {
  return server.get('UPDATE_PHONE_NUMBER', {
    id: user.contactId,
    phoneNumber,
    countryId: countryId ?? user.countryId,
    memberId: user.userid,
  });
}

export async function changeEmailAddress(user: UserDetail, newEmail: string, countryId: CountryId) {
  const reply = await server.get('UPDATE_EMAIL_ADDRESS', {
    id: user.contactId,
    newEmail,
    countryId: countryId ?? user.countryId,
    memberId: user.userid,
  });
  doneIfAccepted(reply);
}
