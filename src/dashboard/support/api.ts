import { list, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type ChatbotHistoryEntry = ValueOf<typeof readHistoryEntry>;

const readHistoryEntry = record({ id: textOrNumber, role: text, content: text });

export const server = requestsOf({
  GET_GOOGLE_CHATBOT_HISTORY: record({ history: list(readHistoryEntry) }),
  GET_GOOGLE_CHATBOT_RESPONSE: record({ result: text }),
});

export const loadChatBotHistory = async () => (await server.get('GET_GOOGLE_CHATBOT_HISTORY')).history ?? [];

export const loadChatResponse = async (prompt: string) =>
  (await server.post('GET_GOOGLE_CHATBOT_RESPONSE', undefined, { query: { prompt } })).result;
