import type { ChatbotHistoryEntry } from './api';

export type AssistantMessage =
  { type: 'question' | 'answer'; text: string } | { type: 'typing' | 'supportOptions' };

/** The assistant's word for "a person must help". */
const NEEDS_SUPPORT = '@@NEEDS_SUPPORT@@';

export function messagesOf(history: ChatbotHistoryEntry[]): AssistantMessage[] {
  return history.flatMap(({ role, content: text }): AssistantMessage[] => {
    if (text?.includes(NEEDS_SUPPORT)) return [{ type: 'supportOptions' }];
    if (!text || (role !== 'user' && role !== 'model')) return [];
    return [{ type: role === 'user' ? 'question' : 'answer', text }];
  });
}

export function withAnswer(messages: AssistantMessage[], text: string | undefined): AssistantMessage[] {
  return [
    ...messages.filter(({ type }) => type !== 'typing'),
    text && !text.includes(NEEDS_SUPPORT) ? { type: 'answer', text } : { type: 'supportOptions' },
  ];
}
