import { useEffect, useRef } from 'react';
import { announce } from '@/platform/accessibility/screenReader';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { plainText } from '@/widgets';
import { isViolated, lookOf } from '../bubble/messageRules';
import { type ChatMessage, newestIdOf } from '../chatMessage';
import type { ConversationState } from './Conversation';

/**
 * Tells of what arrives after the first page: by the chime, and to a screen reader. Without `sender` each message names
 * its own, as a group's do.
 */
export function useAnnouncing(
  { messages, status }: ConversationState,
  { sender, chime }: { sender?: string; chime?: () => void },
) {
  const isInFront = useIsInFront();
  const newestKnown = useRef<number>(undefined);

  useEffect(() => {
    if (status !== 'ready') return;
    const known = newestKnown.current;
    newestKnown.current = Math.max(known ?? 0, newestIdOf(messages));
    if (known === undefined) return;
    const arrived = messages.filter(
      (message) => (message.msgId ?? 0) > known && message.itemType === 'IN' && lookOf(message),
    );
    if (arrived.length > 0) chime?.();
    if (!isInFront()) return;
    for (const message of arrived.reverse()) announce(spoken(message, sender ?? message.name ?? 'a student'));
  }, [messages, status, sender, chime, isInFront]);
}

function spoken(message: ChatMessage, sender: string) {
  const showsWords = message.type === 'MESSAGE' && lookOf(message) === 'bubble' && !isViolated(message);
  const words = showsWords ? plainText(message.messageInfo ?? '', { isTyped: true }) : '';
  return words ? `${sender}: ${words}` : `New message from ${sender}`;
}
