import { record, textOrNumber } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  PROVIDER_RANKING: record({ branchTopicId: textOrNumber }),
});

export const loadBranchTopicId = async () => (await server.get('PROVIDER_RANKING')).branchTopicId;
