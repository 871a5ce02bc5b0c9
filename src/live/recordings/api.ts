import type { Id } from '@/services/navigation/routes';
import { list, record, text } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  FETCH_COURSE_LIVE_CLASS_DATA: record({ recordingUrlList: list(text) }),
  FETCH_RECORDING_DETAILS: record({
    response: record({ chats: list(record({ messageBy: text, message: text })) }),
  }),
});

export const loadRecordingParts = async (id: Id) =>
  (await server.post('FETCH_COURSE_LIVE_CLASS_DATA', { id })).recordingUrlList ?? [];

export const loadRecordingChat = async (id: Id) =>
  (await server.get('FETCH_RECORDING_DETAILS', { id })).response?.chats ?? [];
