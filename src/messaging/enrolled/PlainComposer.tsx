import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import { plainText } from '@/widgets';
import { postMessage } from '../api';
import type { Conversation } from '../conversation/Conversation';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import { useTypedMessage } from '../outbox/useTypedMessage';
import type { Id } from '../routes';

export function PlainComposer({ attendeeId, conversation }: { attendeeId: Id; conversation: Conversation }) {
  const { message, setMessage, sendMessage } = useTypedMessage(conversation, (text, signal) =>
    postMessage({ attendeeId, message: text }, signal),
  );
  const [send, isSending] = useSubmitOnce(async () => {
    if (message === '') return;
    const outcome = await sendMessage();
    if (outcome.isDone) void conversation.reload();
    else tellRefusal({ ...outcome, refusal: plainText(outcome.refusal) });
  });

  return (
    <InputRow draft={message} changeDraft={setMessage}>
      {isSending ? <SendSpinner /> : <SendButton isReady={message !== ''} onPress={send} />}
    </InputRow>
  );
}
