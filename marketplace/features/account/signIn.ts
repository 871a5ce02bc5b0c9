import type { OtpReply } from '@/auth/api';
import type { AcceptedLogin } from '@/services/account/types';
import type { Feature } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { type Account, defineAccountFields } from '../../world/accounts';
import { countryWithId } from '../../world/catalogue';
import { MINUTE } from '../../world/clock';
import type { Channel } from '../../world/codes';
import type { World } from '../../world/world';
import { userDetails, userRecord } from './account';

const CODE_LIMIT = { count: 3, within: 30 * MINUTE };

const signInFields = defineAccountFields(
  {
    otpSentViaWhatsapp: false,
    /** The marketplace knows the person, who has yet to sign up as a provider. */
    newUser: false,
  },
  { partner: { otpSentViaWhatsapp: true } },
);

export const signIn: Feature = {
  endpoints: handlers({
    VERIFY_PHONE: ({ world, params }) => ({
      success: ownerOfPhone(world, params) !== undefined,
    }),

    GENERATE_OTP: ({ world, params }) => {
      const account = ownerOfPhone(world, params);
      if (!account) return { success: false, message: 'No account has this phone number.' };
      const reply = sendCode(world, account, 'phone');
      return reply.success
        ? { ...reply, otpSentViaWhatsapp: signInFields(account).otpSentViaWhatsapp }
        : reply;
    },

    GENERATE_OTP_FOR_EMAIL: ({ world, params }) => {
      const address = params.text('phoneNumber');
      const account = channelOf(address) === 'email' && world.accounts.withContact(address);
      if (!account) return { success: false, message: 'No account has this email address.' };
      return sendCode(world, account, 'email');
    },

    LOGIN_URL: ({ world, params }) => {
      const [contact, secret] = [params.text('j_username'), params.text('j_password')];
      const account = world.accounts.withContact(contact);
      if (
        !account ||
        (secret !== account.password && !world.codes.redeem(account, channelOf(contact), secret))
      ) {
        return { success: false, message: 'The password or OTP is wrong or has expired. Please try again.' };
      }
      return signInFields(account).newUser ? { success: true, newUser: true } : startSession(world, account);
    },

    FETCH_COUNTRY_REGEX: ({ params }) => ({
      phoneMaxLength: countryWithId(params.number('countryId'))?.phoneLength,
    }),

    SERVER_PINGING: () => ({ success: true }),
  }),

  doors: {
    'POST /dev/accounts/:account/sessions': ({ world, params }) =>
      startSession(world, world.accounts.named(params.text('account'))),
  },
};

/** Signs the member in; `admin` is the administrator who acts as that member. */
export function startSession(world: World, account: Account, admin?: Account): AcceptedLogin {
  const { nextStep, showGetStarted, showNPSForm, npsFormId, toShowNewDashboard2 } = userDetails(
    world,
    account,
  );
  return {
    success: true,
    accessToken: world.sessions.start(account, admin).token,
    user: userRecord(world, account),
    providerType: account.providerType,
    role: account.role,
    nextStep,
    showGetStarted,
    showNPSForm,
    npsFormId,
    toShowNewDashboard2,
  };
}

const channelOf = (contact: string): Channel => (contact.includes('@') ? 'email' : 'phone');

/** Only a verified number counts. The app names a country only when one was picked. */
function ownerOfPhone(world: World, params: Params) {
  return world.accounts.all.find(
    ({ mobileNumber, isPhoneVerified, countryId }) =>
      isPhoneVerified &&
      mobileNumber === params.text('mobile') &&
      countryId === params.number('countryId', countryId),
  );
}

export function sendCode(world: World, account: Account, channel: Channel): OtpReply {
  const since = world.clock.now() - CODE_LIMIT.within;
  const recent = world.codes
    .history(account)
    .filter((sent) => sent.channel === channel && sent.sentAt > since);
  if (recent.length >= CODE_LIMIT.count) {
    const message = 'You have asked for too many OTPs. Please try again in 30 minutes.';
    return { success: false, showOtpRetryin30mins: true, message };
  }
  world.codes.send(account, channel);
  return { success: true };
}
