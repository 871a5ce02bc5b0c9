import type { AcceptedLogin } from '@/services/account/types';
import type { Feature } from '../core/feature';
import type { Account } from '../world/accounts';
import type { World } from '../world/world';
import { userDetails, userRecord } from './account';

export const signIn: Feature = {
  endpoints: {
    LOGIN_URL: ({ world, params }) => {
      const account = world.accounts.withContact(params.text('j_username'));
      if (account?.password !== params.text('j_password')) {
        return { success: false, message: 'Sorry, we could not find an account with those details.' };
      }
      return startSession(world, account);
    },
  },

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
