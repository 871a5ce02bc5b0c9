import { loginFields } from '@/services/account/types';
import { dictionary, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type RegistrationReply = ValueOf<typeof readRegistration>;

const readRegistration = replyWith({
  ...loginFields,
  contactId: textOrNumber,
  missedCallNo: text,
  /** From the server's name of a field to what is wrong with it. */
  errMap: dictionary(text),
});

export const server = requestsOf({
  FETCH_COUNTRY_REGEX: record({ phoneMaxLength: number }),
  REGISTER_USER: readRegistration,
});

export const loadPhoneRule = (countryId: number) => server.get('FETCH_COUNTRY_REGEX', { countryId });

export const registerUser = (params: RequestParams) => server.get('REGISTER_USER', params);
