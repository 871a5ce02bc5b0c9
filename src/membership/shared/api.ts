import { list, record, required, text, type ValueOf } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type SatisfiedTutor = ValueOf<typeof readSatisfiedTutor>;

const readSatisfiedTutor = record({ name: required(text), imageUrl: text, location: text });

const replies = {
  GET_SATISFIED_TUTOR_LIST: record({ tutorsList: list(readSatisfiedTutor) }),
  SKIP_PAYMENT_REASON: replyWith({ nextStep: text }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    planPages: typeof replies;
  }
}

const server = requestsOf<'planPages'>(replies);

export const loadSatisfiedTutors = async () => (await server.get('GET_SATISFIED_TUTOR_LIST')).tutorsList;

export const sendSkipReason = (reason: { skipReason: string; reasonText: string; pageType?: string }) =>
  server.get('SKIP_PAYMENT_REASON', reason);
