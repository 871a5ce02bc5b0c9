import type { UserDetail } from '@/services/account/types';
import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import { flag, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { readOtp } from '../../api';

export type Channel = 'phone' | 'email';
export type CheckReply = ValueOf<typeof readCheck>;

const readCheck = replyWith({ result: text, nextStep: text, isv2Flow: flag });

export const server = requestsOf({
  RESEND_OTP: readOtp,
  RESEND_OTP_EMAIL: readOtp,
  VERIFY_PHONE_WITH_OTP: readCheck,
  VERIFY_EMAIL_WITH_OTP: readCheck,
  CHECK_PHONE_VERIFIED_TIMER: readCheck,
  CREATE_CONTACT: replyWith({
    contactId: textOrNumber,
    phoneNumber: text,
    missedCallNo: text,
    nextStep: text,
  }),
});

export async function sendCode(channel: Channel, user: UserDetail | undefined) {
  doneUnlessRefused(
    channel === 'phone'
      ? await server.get('RESEND_OTP', { memberId: user?.userid })
      : await server.get('RESEND_OTP_EMAIL', { purpose: 'LOGIN' }),
  );
}

type Attempt = { otp: string; mobileNo: string | undefined; fromSignup: boolean | null };

export function checkCode(
  channel: Channel,
  user: UserDetail | undefined,
  { otp, mobileNo, fromSignup }: Attempt,
) {
  return server.get(channel === 'phone' ? 'VERIFY_PHONE_WITH_OTP' : 'VERIFY_EMAIL_WITH_OTP', {
    contactId: user?.contactId,
    otp,
    memberId: user?.userid,
    mobileNo,
    from: 'newUIFlow',
    updateStatus: true,
    fromSignup,
  });
}

export function checkMissedCall(user: UserDetail | undefined) {
  return server.get('CHECK_PHONE_VERIFIED_TIMER', {
    memberId: user?.userid,
    id: user?.contactId,
    updateStatus: true,
  });
}

export const createContact = async (MOBILE: string) =>
  doneIfAccepted(await server.get('CREATE_CONTACT', { MOBILE }));
