import { navigate } from '@/services/navigation/NavigationService';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import { IconButton } from '@/widgets';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import type { ConversationHandle } from '../conversation/useConversation';
import { useTypedMessage } from '../outbox/useTypedMessage';
import type { Id } from '../routes';

type Props = {
  enquiryId: Id | undefined;
  conversation: ConversationHandle;
  onWriting?: (isWriting: boolean) => void;
  /** Without it the icon asks why the enquiry was not converted. */
  onArchiveIconPress?: () => void;
};

/** The sent message comes with the reload. */
export function EnquiryMessageInputBar({ enquiryId, conversation, onWriting, onArchiveIconPress }: Props) {
  const { message, setMessage, sendMessage, refusal, isSending } = useTypedMessage(conversation, () =>
    showSnackBarMessage('negetive', 'Unable to send message to the student'),
  );

  function changeDraft(typed: string) {
    setMessage(typed);
    conversation.noteTyping();
  }

  return (
    <InputRow draft={message} changeDraft={changeDraft} onWriting={onWriting} refusal={refusal}>
      {isSending ? (
        <SendSpinner />
      ) : message ? (
        <SendButton isReady onPress={sendMessage} />
      ) : (
        <IconButton
          icon="archive"
          label="Archive"
          color={Theme.LIGHT_TXT_COLOR}
          onPress={onArchiveIconPress ?? (() => navigate('EnquiryNotConvertedPage', { enquiryId }))}
        />
      )}
    </InputRow>
  );
}
