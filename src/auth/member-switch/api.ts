import { readLogin } from '@/services/account/types';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  SWITCH_TO_USER: readLogin,
  SWITCH_TO_ADMIN: readLogin,
});

export const switchToUser = (userMemberId: string) => server.get('SWITCH_TO_USER', { userMemberId });

export const switchToAdmin = (userMemberId: string | undefined) =>
  server.get('SWITCH_TO_ADMIN', { userMemberId });
