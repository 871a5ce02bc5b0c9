import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useWatched } from '@/platform/common/signal';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useOnFocus } from '@/services/navigation/screenHooks';
import type { Conversation } from '../conversation/Conversation';
import type { Outbox } from './Outbox';
import type { Sending } from './sending';

/** What is on its way to a conversation that is on screen. */
export function useSendings(outbox: Outbox, conversation: Conversation) {
  const { sendings } = useWatched(outbox);
  const { messages, askedAt } = useWatched(conversation);

  // Before the paint, so that a text and the server's copy of it are never seen together.
  useLayoutEffect(() => {
    if (sendings.length > 0) outbox.reconcile(messages, askedAt);
  }, [outbox, sendings, messages, askedAt]);

  // While the conversation was covered, nobody heard that it arrived.
  useOnFocus(() => sendings.some(({ state }) => state === 'accepted') && conversation.catchUp());
  return sendings;
}

/** Hears what becomes of each while the screen is in front. Otherwise the outbox itself tells of failures. */
export function useOutcomes(outbox: Outbox, hear: (sending: Sending) => void) {
  const tell = useStableCallback(hear);
  useFocusEffect(useCallback(() => outbox.outcomes.listen(tell), [outbox, tell]));
}
