import { useAccount } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import { showSnackBarMessage } from '@/services/snackBar';
import { outboxKey } from '@/services/storage/LocalDatabase';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import { IconButton } from '@/widgets';
import { InputRow, SendButton, SendSpinner } from '../conversation/InputRow';
import { useTypedMessage } from '../outbox/useTypedMessage';
import type { Id } from '../routes';
import { replyToEnquiry } from './api';
import type { useEnquiryConversation } from './useEnquiryConversation';

type Props = {
  enquiryId: Id | undefined;
  conversation: ReturnType<typeof useEnquiryConversation>;
  onWriting?: (isWriting: boolean) => void;
  /** Without it the icon asks why the enquiry was not converted. */
  onArchiveIconPress?: () => void;
};

/** The sent message comes with the reload. */
export function EnquiryMessageInputBar({ enquiryId, conversation, onWriting, onArchiveIconPress }: Props) {
  const memberId = useAccount().user?.userid ?? '';
  const { message, setMessage, sendMessage, refusal, isSending } = useTypedMessage(
    outboxKey(memberId, 'enquiry', enquiryId ?? ''),
    conversation.chat,
    (text, signal) => replyToEnquiry(enquiryId, text, signal),
    ({ state, refusal }) => {
      if (state === 'accepted')
        store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
      else if (!refusal) showSnackBarMessage('negetive', 'Unable to send message to the student');
    },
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
