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
import type { UserDetail } from './types';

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

const replies = {
  GET_COUNTRY_CODE_LIST: readCountries,
  GET_INTERNATIONAL_TUTOR: readInternationalTutor,
  UPDATE_PHONE_NUMBER: readPhoneChange,
  UPDATE_EMAIL_ADDRESS: serverReply,
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    contact: typeof replies;
  }
}

const server = requestsOf<'contact'>(replies);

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

export function changeEmailAddress(user: UserDetail, newEmail: string, countryId: CountryId) {
  return server.get('UPDATE_EMAIL_ADDRESS', {
    id: user.contactId,
    newEmail,
    countryId: countryId ?? user.countryId,
    memberId: user.userid,
  });
}
