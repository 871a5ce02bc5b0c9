import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { profileOf } from '../../tables';
import { defineAccountFields } from '../../world/accounts';
import { isEmailAddress, isTaken } from '../sign-up/formFields';
import { checklistOf } from './progress';

const CONFIRMATION_PAGE = '/newProvider/confirmEmail';
const FEWEST_WORDS = 5;
const ITEM_COUNT = 7;

/** Where the last verification mail went. It becomes the account's address only when it is confirmed. */
const mailbox = defineAccountFields({ verificationSentTo: '' });

export const partnershipChecklist: Feature = {
  endpoints: handlers({
    NEXT_LEVEL_TUTOR_PARTNER: signedIn(({ world, account }) => ({ model: checklistOf(world, account) })),

    SAVE_PROFILE_TAGLINE: signedIn(({ world, account, params }) => {
      const words = params.text('title').match(/\S+/g) ?? [];
      if (words.length < FEWEST_WORDS)
        return { success: false, message: 'A tagline needs at least 5 words.' };
      profileOf(world, account).tagline = words.join(' ');
      return { success: true };
    }),

    SEND_EMAIL_VERIFICATION: signedIn((call) => {
      const address = call.params.text('username') || call.account.email;
      if (!isEmailAddress(address)) return { success: false, message: 'This is not an email address.' };
      if (isTaken(call, address)) return { success: false, message: 'This email address is already in use.' };
      mailbox(call.account).verificationSentTo = address;
      return { success: true };
    }),
  }),

  doors: {
    'GET /dev/verification-mail': ({ world, params }) => {
      const account = mailbox(world.accounts.named(params.text('account')));
      if (!account.verificationSentTo) throw new HttpError(404, 'No verification mail is waiting');
      const link = `${world.origin}${CONFIRMATION_PAGE}?_lt=${world.sessions.issueLoginToken(account)}`;
      return { to: account.verificationSentTo, link };
    },
  },

  pageActions: [
    {
      label: 'Confirm my email address',
      isOffered: ({ path, account }) =>
        path === CONFIRMATION_PAGE && mailbox(account).verificationSentTo !== '',
      run: ({ account }) => {
        const email = mailbox(account).verificationSentTo;
        Object.assign(account, { email, isEmailVerified: true, verificationSentTo: '' });
        return `${email} is verified.`;
      },
    },
    {
      label: 'Become a Tutor Partner',
      isOffered: ({ world, account, path }) =>
        path === '/newRegister/migrateToStandardPartnership' &&
        account.tutorType === 'ASPIRING_TUTOR' &&
        checklistOf(world, account).totalCount === ITEM_COUNT,
      run: ({ account }) => {
        Object.assign(account, { tutorType: 'STANDARD', isTransactionTutor: true });
        return 'You are a Tutor Partner now.';
      },
    },
  ],
};
