import { serverReply } from '../network/readReply';
import { anyAnswer, requestsOf } from '../network/replies';

const replies = {
  REGISTER_DEVICE: serverReply,
  REFRESH_FCM_TOKEN: serverReply,
  LOGOUT_USER: anyAnswer,
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    device: typeof replies;
  }
}

export const server = requestsOf<'device'>(replies);
