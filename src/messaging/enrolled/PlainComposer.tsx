import { useRef, useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import type { Conversation } from '../conversation/Conversation';
import { InputRow, SendButton, SendSpinner, unsentPartOf } from '../conversation/InputRow';
import { Deliveries } from '../outbox/Deliveries';
import type { Id } from '../routes';

/** The text stays in the input until the server has it. */
export function PlainComposer({ attendeeId, conversation }: { attendeeId: Id; conversation: Conversation }) {
  const [message, setMessage] = useState('');
  const deliveries = useRef(new Deliveries());

  const [send, isSending] = useSubmitOnce(async () => {
    if (message === '') return;
    const outcome = await deliveries.current.sendText(conversation, { attendeeId, message });
    if (!outcome.isDone) return tellRefusal(outcome);
    // From here on, the same words are a new message.
    deliveries.current = new Deliveries();
    setMessage((typed) => unsentPartOf(typed, message));
    void conversation.reload();
  });

  return (
    <InputRow draft={message} changeDraft={setMessage} refusals={[]}>
      {isSending ? <SendSpinner /> : <SendButton isReady={message !== ''} onPress={send} />}
    </InputRow>
  );
}
