import { readLogin } from '@/services/account/types';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { sendQuietly } from '@/services/network/ApiUtil';
import { flag, type ValueOf } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { APP_HEADERS } from '@/services/network/requestObject';

export type OtpReply = ValueOf<typeof readOtp>;

export const readOtp = replyWith({
  /** Too many codes were asked for: no more are sent for a while. */
  showOtpRetryin30mins: flag,
  otpSentViaWhatsapp: flag,
});

export const server = requestsOf({
  VERIFY_PHONE: serverReply,
  GENERATE_OTP: readOtp,
  GENERATE_OTP_FOR_EMAIL: readOtp,
  LOGIN_URL: readLogin,
  SERVER_PINGING: anyAnswer,
});

/** An e-mail address or a phone number. The server is told a country only once one has been picked. */
type Identity = { id: string; countryId?: number };

const SITE_STATUS_TIMEOUT = 5000;

/** Refused unless the number is the verified phone of an account. */
export function verifyNumber({ id, countryId }: Identity) {
  return server.post('VERIFY_PHONE', { countryId, mobile: id });
}

export function sendOtp({ id, countryId }: Identity) {
  return server.post('GENERATE_OTP', { countryId, mobile: id });
}

export function sendOtpToEmail({ id }: Identity) {
  // The server does take the address under this name.
  return server.get('GENERATE_OTP_FOR_EMAIL', { phoneNumber: id });
}

/** The server takes a one-time code in the place of the password. */
export function logIn({ id, countryId }: Identity, password: string) {
  return server.post('LOGIN_URL', { countryId, j_username: id, j_password: password });
}

/** Asked without the session, and without the usual message about a bad status. Never rejects. */
export function isSiteUp(): Promise<boolean> {
  const request = { url: ApiEndpoints.SERVER_PINGING, method: 'POST', headers: APP_HEADERS } as const;
  return sendQuietly(request, { timeout: SITE_STATUS_TIMEOUT }).then(
    ({ status }) => status === 200,
    () => false,
  );
}
