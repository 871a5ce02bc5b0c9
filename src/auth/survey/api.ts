import type { Id } from '@/services/navigation/routes';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  MAKE_FEEDBACK_REVIEW: serverReply,
  REGISTER_FEEDBACK_REVIEW: serverReply,
});

type FormId = Id | null | undefined;

export const sendScore = (id: FormId, rating: number) =>
  server.get('MAKE_FEEDBACK_REVIEW', { id, rating, from: 'popup' });

export const sendReason = (id: FormId, feedback: string, skip: boolean) =>
  server.get('REGISTER_FEEDBACK_REVIEW', { id, feedback, skip });
