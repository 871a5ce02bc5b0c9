import { requestsOf } from '@/services/network/replies';
import { readConversation } from '../api';
import { PAGE_SIZE } from '../conversation/Conversation';
import type { Id } from '../routes';

export const server = requestsOf({
  STUDENT_GET_MESSAGES_REQUEST: readConversation,
});

export const loadStudentConversation = (attendeeId: Id, offset: number) =>
  server.get('STUDENT_GET_MESSAGES_REQUEST', { offset, limit: PAGE_SIZE, attendeeId });
