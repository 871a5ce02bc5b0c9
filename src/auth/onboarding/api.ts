import { list, record, text } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

/** What a step's save or skip answers. */
export const readStepReply = replyWith({ nextStep: text });

export const server = requestsOf({
  FETCH_PROFILE_STATUS_STEPS: list(record({ status: text })),
});

export const loadProfileSteps = () => server.get('FETCH_PROFILE_STATUS_STEPS');
