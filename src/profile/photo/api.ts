import { doneIfAccepted } from '@/services/network/changes';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  DELETE_PROFILE_PICTURE: serverReply,
});

export const deletePhoto = async () => doneIfAccepted(await server.get('DELETE_PROFILE_PICTURE'));
