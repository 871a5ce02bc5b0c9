import type { Id } from '@/services/navigation/routes';
import { anyAnswer, requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  MAKE_FEEDBACK_REVIEW: anyAnswer,
  REGISTER_FEEDBACK_REVIEW: anyAnswer,
});

type FormId = Id | null | undefined;

export const sendScore = (id: FormId, rating: number) =>
  server.get('MAKE_FEEDBACK_REVIEW', { id, rating, from: 'popup' });

export const sendReason = (id: FormId, feedback: string, skip: boolean) =>
  server.get('REGISTER_FEEDBACK_REVIEW', { id, feedback, skip });
