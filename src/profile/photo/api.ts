import { confirmedOutcomeOf } from '@/services/network/outcome';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

const replies = { DELETE_PROFILE_PICTURE: serverReply };

declare module '@/services/network/replies' {
  interface ReplyRows {
    profilePhoto: typeof replies;
  }
}

const server = requestsOf<'profilePhoto'>(replies);

export const deletePhoto = async () => confirmedOutcomeOf(await server.get('DELETE_PROFILE_PICTURE'));
