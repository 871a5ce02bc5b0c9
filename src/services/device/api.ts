import { serverReply } from '../network/readReply';
import { anyAnswer, requestsOf } from '../network/replies';

export const server = requestsOf({
  REGISTER_DEVICE: serverReply,
  REFRESH_FCM_TOKEN: serverReply,
  LOGOUT_USER: anyAnswer,
});
