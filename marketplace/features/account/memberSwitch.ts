import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Session } from '../../world/sessions';
import { startSession } from './signIn';

/** The token decides; the header `adminMemberId` is only what the app says of itself. */
const adminOf = ({ admin, account }: Session) => admin ?? (account.role === 'ADMIN' ? account : undefined);

/** The session that asks goes on: the app stays in it when the member is a learner, or the reply is lost. */
export const memberSwitch: Feature = {
  endpoints: handlers({
    SWITCH_TO_USER: signedIn(({ world, session, params }) => {
      const admin = adminOf(session);
      const member = world.accounts.withId(params.number('userMemberId'));
      if (!admin || !member) return { success: false };
      return startSession(world, member, member === admin ? undefined : admin);
    }),

    SWITCH_TO_ADMIN: signedIn(({ world, session, params }) => {
      const admin = adminOf(session);
      if (!admin || admin.memberId !== params.number('userMemberId')) return { success: false };
      return startSession(world, admin);
    }),
  }),
};
