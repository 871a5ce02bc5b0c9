import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import type { Conversation } from '../conversation/Conversation';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import { useTypedMessage } from '../outbox/useTypedMessage';
import type { Id } from '../routes';

export function PlainComposer({ attendeeId, conversation }: { attendeeId: Id; conversation: Conversation }) {
  const { message, setMessage, sendMessage } = useTypedMessage((deliveries, text) =>
    deliveries.sendText(conversation, { attendeeId, message: text }),
  );
  const [send, isSending] = useSubmitOnce(async () => {
    if (message === '') return;
    const outcome = await sendMessage();
    if (outcome.isDone) void conversation.reload();
    else tellRefusal(outcome);
  });

  return (
    <InputRow draft={message} changeDraft={setMessage} refusals={[]}>
      {isSending ? <SendSpinner /> : <SendButton isReady={message !== ''} onPress={send} />}
    </InputRow>
  );
}
