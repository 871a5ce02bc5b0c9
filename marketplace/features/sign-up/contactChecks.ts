/*
 * Proves that a new member can be reached by phone and email, and lets them change the number on
 * the way. A code is sent, then redeemed, which sets the verified flag on the account and finishes
 * the matching step. A phone can also be verified by a missed call: the door sets the flag, and
 * the app learns of it the next time it asks.
 */
import { type Feature, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { userRecord } from '../account/account';
import { sendCode } from '../account/signIn';
import { isMobileNumber, isTaken } from './formFields';
import { finishStep } from './steps';

/**
 * Ties each channel to the account flag it sets and the step it completes, so that checkCode can
 * serve both.
 */
const CHECKS = {
  phone: { field: 'isPhoneVerified', step: 'VERIFY_PHONE' },
  email: { field: 'isEmailVerified', step: 'VERIFY_EMAIL' },
} as const;

export const contactChecks: Feature = {
  endpoints: handlers({
    RESEND_OTP: signedIn(({ world, account }) => sendCode(world, account, 'phone')),
    RESEND_OTP_EMAIL: signedIn(({ world, account }) => sendCode(world, account, 'email')),
    VERIFY_PHONE_WITH_OTP: signedIn((call) => checkCode(call, 'phone')),
    VERIFY_EMAIL_WITH_OTP: signedIn((call) => checkCode(call, 'email')),

    CHECK_PHONE_VERIFIED_TIMER: signedIn(({ world, account }) =>
      account.isPhoneVerified
        ? { result: 'yes', isv2Flow: true, ...finishStep(world, account, 'VERIFY_PHONE') }
        : { result: 'no' },
    ),

    CREATE_CONTACT: signedIn((call) => {
      const { world, account, params } = call;
      const phoneNumber = params.text('MOBILE');
      if (!isMobileNumber(phoneNumber, account.countryId)) {
        return { success: false, message: 'This is not a mobile number of your country.' };
      }
      if (isTaken(call, phoneNumber)) return { success: false, message: 'This number is already in use.' };
      // The new number has not been proven, so the flag is cleared along with the change.
      Object.assign(account, { mobileNumber: phoneNumber, isPhoneVerified: false });
      // Codes are redeemed by account and channel, not by number, so one sent to the old number
      // must not be left to verify the new one.
      world.codes.withdraw(account, 'phone');
      const { contactId, missedCallNo } = userRecord(world, account);
      return { ...finishStep(world, account, 'CREATE_CONTACT'), contactId, phoneNumber, missedCallNo };
    }),
  }),

  doors: {
    'POST /dev/missed-calls': ({ world, params }) => {
      const from = params.text('from');
      // An empty number matches nobody, not even an account whose own number is empty.
      const account = world.accounts.all.find(({ mobileNumber }) => from !== '' && mobileNumber === from);
      // Only the flag changes here. The step is finished by CHECK_PHONE_VERIFIED_TIMER, which
      // answers 'yes' from then on.
      if (account) account.isPhoneVerified = true;
      return { isVerified: account !== undefined };
    },
  },
};

function checkCode({ world, account, params }: MemberCall, channel: keyof typeof CHECKS) {
  const { field, step } = CHECKS[channel];
  const code = params.text('otp');
  // A wrong code returns before the flag or the step is touched, so the member stays where they
  // were.
  if (!world.codes.redeem(account, channel, code)) return { result: 'invalid' };
  account[field] = true;
  return { result: 'valid', isv2Flow: true, ...finishStep(world, account, step) };
}
