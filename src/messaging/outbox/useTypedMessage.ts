import { useState } from 'react';
import { useWatched, Watched } from '@/platform/common/signal';
import type { Outcome } from '@/services/network/outcome';
import type { OutboxKey } from '@/services/storage/LocalDatabase';
import type { Conversation } from '../conversation/Conversation';
import { outboxOf } from './Outbox';
import type { Sending } from './sending';
import { useOutcomes, useSendings } from './useOutbox';

/**
 * The text of an input without bubbles for what is unsent. A text that was not sent stands there again, before
 * whatever was typed since, until it is sent or seen to have arrived; also when the page was left meanwhile.
 */
export function useTypedMessage(
  key: OutboxKey,
  conversation: Conversation,
  post: (message: string, signal: AbortSignal) => Promise<Outcome>,
  hear: (sending: Sending) => void,
) {
  const [{ outbox, input }] = useState(() => ({
    outbox: outboxOf(key),
    input: new Watched({ draft: '', refusal: '' }),
  }));
  useWatched(input);
  useSendings(outbox, conversation);
  useOutcomes(outbox, (sending) => {
    input.change({ refusal: '' });
    hear(sending);
  });

  // Not React's own state: both halves of a double tap can come before the next draw.
  function current() {
    const { sendings } = outbox.getState();
    const { draft, refusal } = input.getState();
    const unsent = sendings.find(({ state }) => state === 'failed');
    return {
      draft,
      unsent,
      message: [unsent?.body, draft].filter(Boolean).join('\n'),
      refusal: unsent?.refusal || refusal,
      isSending: sendings.some(({ state }) => state === 'sending'),
    };
  }

  function setMessage(typed: string) {
    const { unsent, refusal } = current();
    input.change({ draft: typed, refusal });
    if (unsent) outbox.discard(unsent.id);
  }

  function sendMessage() {
    const { draft, unsent, message, isSending } = current();
    if (message === '' || isSending) return;
    const postMessage = (signal: AbortSignal) => post(message, signal);
    if (unsent && draft === '') return outbox.retry(unsent.id, conversation, postMessage);
    setMessage('');
    void outbox.sendText(message, conversation, postMessage);
  }

  const { message, refusal, isSending } = current();
  return { message, setMessage, sendMessage, refusal, isSending };
}
