import { useState } from 'react';
import { outdateFailure } from '@/services/snackBar';
import type { ConversationHandle } from '../conversation/useConversation';
import { useOutcomes } from './useOutcomes';

/**
 * The text of an input without bubbles for what is unsent. What was not sent stands there again, above whatever was
 * typed since, until it is sent, changed or seen to have arrived; also when the page was left meanwhile.
 */
export function useTypedMessage(
  { outbox, unsent, textOnItsWay, sendText, retry }: ConversationHandle,
  tellLost: () => void,
) {
  const [draft, setDraft] = useState('');
  const [lastRefusal, setLastRefusal] = useState('');
  const failed = unsent.filter((text) => text.isMessageFailed && !text.isSending);
  const notSent = failed.map(({ messageInfo }) => `${messageInfo}\n`).join('');
  const refusal = failed[0]?.refusal ?? lastRefusal;
  useOutcomes(outbox, ({ state, refusal }) => {
    setLastRefusal('');
    if (state === 'failed' && !refusal) tellLost();
  });

  return {
    message: draft ? notSent + draft : notSent.slice(0, -1),
    refusal,
    isSending: textOnItsWay !== undefined,
    setMessage(typed: string) {
      // Whoever types on behind it leaves it alone, and it may still be seen to have arrived.
      if (draft && typed.startsWith(notSent)) return setDraft(typed.slice(notSent.length));
      // Whoever corrects it leaves the draft below as it is.
      const isCorrected = typed === draft || typed.endsWith(`\n${draft}`);
      // A key that was pressed while it came back tells of the input without it.
      if (draft && !isCorrected && typed.startsWith(draft)) return setDraft(typed);
      setDraft(typed);
      setLastRefusal(refusal);
      for (const { id = 0 } of failed) outbox.discard(id);
    },
    sendMessage() {
      outdateFailure();
      setDraft('');
      for (const text of failed) retry(text);
      if (draft) void sendText(draft);
    },
  };
}
