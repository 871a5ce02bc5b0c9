import { record, textOrNumber } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

const replies = {
  PROVIDER_RANKING: record({ branchTopicId: textOrNumber }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    pushMessages: typeof replies;
  }
}

const server = requestsOf<'pushMessages'>(replies);

export const loadBranchTopicId = async () => (await server.get('PROVIDER_RANKING')).branchTopicId;
