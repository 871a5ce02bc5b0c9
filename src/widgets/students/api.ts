import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

const replies = {
  CONTACTED_YES: serverReply,
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    studentDialogs: typeof replies;
  }
}

const server = requestsOf<'studentDialogs'>(replies);

export const markHired = (enquiryId: number | string | undefined) =>
  server.post('CONTACTED_YES', { enquiryId });
