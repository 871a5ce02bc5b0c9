import { useEffect, useRef } from 'react';
import { announce } from '@/platform/accessibility/screenReader';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { plainText } from '@/widgets';
import { isViolated, lookOf } from '../bubble/messageRules';
import { type ChatMessage, newestIdOf } from '../chatMessage';
import type { ConversationState } from './Conversation';

/** Tells a screen reader of what arrives after the first page, whether by the socket or by a catch-up. In a group, each message names its sender. */
export function useAnnouncing({ messages, status }: ConversationState, sender?: string) {
  const isInFront = useIsInFront();
  const newestKnown = useRef<number>(undefined);

  useEffect(() => {
    if (status !== 'ready') return;
    const known = newestKnown.current;
    newestKnown.current = Math.max(known ?? 0, newestIdOf(messages));
    if (known === undefined || !isInFront()) return;
    const arrived = messages.filter(({ msgId = 0, itemType }) => msgId > known && itemType === 'IN');
    for (const message of arrived.filter(lookOf).reverse())
      announce(spoken(message, sender ?? message.name ?? 'a student'));
  }, [messages, status, sender, isInFront]);
}

function spoken(message: ChatMessage, sender: string) {
  const showsWords = message.type === 'MESSAGE' && lookOf(message) === 'bubble' && !isViolated(message);
  const words = showsWords ? plainText(message.messageInfo ?? '', { isTyped: true }) : '';
  return words ? `${sender}: ${words}` : `New message from ${sender}`;
}
