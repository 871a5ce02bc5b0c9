import type { LoginReply } from '@/services/account/types';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson, postJson, sendQuietly } from '@/services/network/ApiUtil';
import type { ServerReply } from '@/services/network/readReply';
import { APP_HEADERS } from '@/services/network/requestObject';

export type OtpReply = ServerReply & {
  /** Too many codes were asked for: no more are sent for a while. */
  showOtpRetryin30mins?: boolean;
  otpSentViaWhatsapp?: boolean;
};

/** An e-mail address or a phone number. The server is told a country only once one has been picked. */
export type Identity = { id: string; countryId?: number };

const SITE_STATUS_TIMEOUT = 5000;

/** Refused unless the number is the verified phone of an account. */
export function verifyNumber({ id, countryId }: Identity) {
  return postJson<ServerReply>(ApiEndpoints.VERIFY_PHONE, { countryId, mobile: id });
}

export function sendOtp({ id, countryId }: Identity) {
  return postJson<OtpReply>(ApiEndpoints.GENERATE_OTP, { countryId, mobile: id });
}

export function sendOtpToEmail({ id }: Identity) {
  // The server does take the address under this name.
  return getJson<OtpReply>(ApiEndpoints.GENERATE_OTP_FOR_EMAIL, { phoneNumber: id });
}

/** The server takes a one-time code in the place of the password. */
export function logIn({ id, countryId }: Identity, password: string) {
  return postJson<LoginReply>(ApiEndpoints.LOGIN_URL, { countryId, j_username: id, j_password: password });
}

/** Asked without the session, and without the usual message about a bad status. Never rejects. */
export function isSiteUp(): Promise<boolean> {
  const request = { url: ApiEndpoints.SERVER_PINGING, method: 'POST', headers: APP_HEADERS } as const;
  return sendQuietly(request, { timeout: SITE_STATUS_TIMEOUT }).then(
    ({ status }) => status === 200,
    () => false,
  );
}
