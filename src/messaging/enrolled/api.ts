import { requestsOf } from '@/services/network/replies';
import { readConversation } from '../api';
import { PAGE_SIZE } from '../conversation/Conversation';
import type { Id } from '../routes';

const replies = { STUDENT_GET_MESSAGES_REQUEST: readConversation };

declare module '@/services/network/replies' {
  interface ReplyRows {
    enrolledChat: typeof replies;
  }
}

const server = requestsOf<'enrolledChat'>(replies);

export const loadStudentConversation = (attendeeId: Id, offset: number) =>
  server.get('STUDENT_GET_MESSAGES_REQUEST', { offset, limit: PAGE_SIZE, attendeeId });
