import { list, record, text } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

/** What a step's save or skip answers. */
export const readStepReply = replyWith({ nextStep: text });

const replies = { FETCH_PROFILE_STATUS_STEPS: list(record({ status: text })) };

declare module '@/services/network/replies' {
  interface ReplyRows {
    onboarding: typeof replies;
  }
}

const server = requestsOf<'onboarding'>(replies);

export const loadProfileSteps = () => server.get('FETCH_PROFILE_STATUS_STEPS');
