import { ApiEndpoints } from '../network/ApiEndpoints';
import { getJson } from '../network/ApiUtil';
import type { ServerReply } from '../network/readReply';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import type { UserDetail } from './types';

export type CountryListReply = {
  /** `label` holds name and dialling code, `value` the country's id. */
  countryList?: { label: string; value: number }[];
  /** The id of the home country. */
  indiaId?: number;
};

export type InternationalTutorInfo = {
  isInternationalTutor?: boolean;
  currencySymbol?: string;
  currencyCode?: string;
  /** `countryCode` is the dialling code. */
  country?: { id?: number; name?: string; countryCode?: string };
};

export type PhoneChangeReply = {
  /** Given only when the change was made. */
  newPhoneNumber?: string;
  countryId?: number | string;
  duplicateNumber?: boolean;
  validatePhoneErrorMessage?: string;
};

export type CountryId = number | string | null | undefined;

// A screen and the phone field inside it ask for these at the same moment.
export const loadCountries = shareWhileUnderWay(() =>
  getJson<CountryListReply>(ApiEndpoints.GET_COUNTRY_CODE_LIST),
);

export const loadInternationalTutor = shareWhileUnderWay(() =>
  getJson<InternationalTutorInfo>(ApiEndpoints.GET_INTERNATIONAL_TUTOR),
);

export function changePhoneNumber(user: UserDetail, phoneNumber: string, countryId: CountryId) {
  return getJson<PhoneChangeReply>(ApiEndpoints.UPDATE_PHONE_NUMBER, {
    id: user.contactId,
    phoneNumber,
    countryId: countryId ?? user.countryId,
    memberId: user.userid,
  });
}

export function changeEmailAddress(user: UserDetail, newEmail: string, countryId: CountryId) {
  return getJson<ServerReply>(ApiEndpoints.UPDATE_EMAIL_ADDRESS, {
    id: user.contactId,
    newEmail,
    countryId: countryId ?? user.countryId,
    memberId: user.userid,
  });
}
