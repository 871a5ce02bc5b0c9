import { useState } from 'react';
import { useWatched, Watched } from '@/platform/common/signal';
import type { ConversationHandle } from '../conversation/useConversation';
import { useOutcomes } from './useOutcomes';

/**
 * The text of an input without bubbles for what is unsent. What was not sent stands there again, above whatever was
 * typed since, until it is sent, changed or seen to have arrived; also when the page was left meanwhile.
 */
export function useTypedMessage({ outbox, sendText, retry }: ConversationHandle, tellLost: () => void) {
  // Not React's own state: both halves of a double tap can come before the next draw.
  const [input] = useState(() => new Watched({ draft: '', refusal: '' }));
  const { draft, refusal } = useWatched(input);
  useOutcomes(outbox, ({ state, refusal }) => {
    input.change({ refusal: '' });
    if (state === 'failed' && !refusal) tellLost();
  });

  const inState = (wanted: string) => outbox.getState().sendings.filter(({ state }) => state === wanted);
  const unsent = inState('failed');
  const shownRefusal = unsent.find((text) => text.refusal)?.refusal ?? refusal;

  return {
    message: [...unsent.map(({ body }) => body), draft].filter(Boolean).join('\n'),
    refusal: shownRefusal,
    isSending: inState('sending').length > 0,
    setMessage(typed: string) {
      input.change({ draft: typed, refusal: shownRefusal });
      for (const { id } of unsent) outbox.discard(id);
    },
    sendMessage() {
      if (inState('sending').length > 0) return;
      const typed = input.getState().draft;
      input.change({ draft: '' });
      for (const { id, body } of inState('failed')) retry({ id, messageInfo: body });
      if (typed) void sendText(typed);
    },
  };
}
