import { anyAnswer, requestsOf } from '@/services/network/replies';
import { readConversation } from '../api';
import { PAGE_SIZE } from '../conversation/Conversation';
import type { Id } from '../routes';

export const server = requestsOf({
  GET_TUTOR_MESSAGES: readConversation,
  SEND_READ_EVENT_MESSAGE_BATCH: anyAnswer,
});

export const loadGroupConversation = (batchId: Id, offset: number) =>
  server.get('GET_TUTOR_MESSAGES', { offset, limit: PAGE_SIZE, batchId });

export const sendGroupReadEvent = (batchId: Id) => server.get('SEND_READ_EVENT_MESSAGE_BATCH', { batchId });
