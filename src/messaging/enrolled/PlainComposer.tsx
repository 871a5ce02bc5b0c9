import { useAccount } from '@/services/account/storedAccount';
import { tellRefusal } from '@/services/network/outcome';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { postMessage } from '../api';
import type { Conversation } from '../conversation/Conversation';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import { useTypedMessage } from '../outbox/useTypedMessage';
import type { Id } from '../routes';

export function PlainComposer({ attendeeId, conversation }: { attendeeId: Id; conversation: Conversation }) {
  const memberId = useAccount().user?.userid ?? '';
  const { message, setMessage, sendMessage, refusal, isSending } = useTypedMessage(
    outboxKey(memberId, 'attendee', attendeeId),
    conversation,
    (text, signal) => postMessage({ attendeeId, message: text }, signal),
    ({ state, refusal = '' }) => {
      if (state === 'accepted') void conversation.reload();
      else if (!refusal) tellRefusal({ isDone: false, refusal });
    },
  );

  return (
    <InputRow draft={message} changeDraft={setMessage} refusal={refusal}>
      {isSending ? <SendSpinner /> : <SendButton isReady={message !== ''} onPress={sendMessage} />}
    </InputRow>
  );
}
