import { readLogin } from '@/services/account/types';
import { requestsOf } from '@/services/network/replies';

const replies = { SWITCH_TO_USER: readLogin, SWITCH_TO_ADMIN: readLogin };

declare module '@/services/network/replies' {
  interface ReplyRows {
    memberSwitch: typeof replies;
  }
}

const server = requestsOf<'memberSwitch'>(replies);

export const switchToUser = (userMemberId: string) => server.get('SWITCH_TO_USER', { userMemberId });

export const switchToAdmin = (userMemberId: string | undefined) =>
  server.get('SWITCH_TO_ADMIN', { userMemberId });
