import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import type { ConversationHandle } from '../conversation/useConversation';
import { useTypedMessage } from '../outbox/useTypedMessage';

export function PlainComposer({ conversation }: { conversation: ConversationHandle }) {
  const { message, setMessage, sendMessage, refusal, isSending } = useTypedMessage(conversation, () =>
    showSnackBarMessage('negetive', SOMETHING_WENT_WRONG),
  );
  return (
    <InputRow draft={message} changeDraft={setMessage} refusal={refusal}>
      {isSending ? <SendSpinner /> : <SendButton isReady={message !== ''} onPress={sendMessage} />}
    </InputRow>
  );
}
