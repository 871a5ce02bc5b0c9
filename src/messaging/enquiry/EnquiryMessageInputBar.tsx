import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { showSnackBarMessage } from '@/services/snackBar';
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

const tellUnsent = () => showSnackBarMessage('negetive', 'Unable to send message to the student');

/** The sent message comes with the reload. */
export function EnquiryMessageInputBar({ enquiryId, conversation, onWriting, onArchiveIconPress }: Props) {
  const [errorMessage, setErrorMessage] = useState('');
  const isInFront = useIsInFront();
  const { message, setMessage, sendMessage } = useTypedMessage(conversation, (text, signal) =>
    replyToEnquiry(enquiryId, text, signal),
  );

  const [sendMessageToSeeker, isSending] = useSubmitOnce(async () => {
    const { isDone, refusal } = await sendMessage();
    setErrorMessage(refusal);
    // Once the chat was left, nobody sees the reason under the input.
    if (!isDone && !(refusal && isInFront())) tellUnsent();
    if (!isDone) return;
    store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
  }, tellUnsent);

  function changeDraft(typed: string) {
    setMessage(typed);
    conversation.noteTyping();
  }

  return (
    <InputRow draft={message} changeDraft={changeDraft} onWriting={onWriting} refusal={errorMessage}>
      {isSending ? (
        <SendSpinner />
      ) : message ? (
        <SendButton isReady onPress={sendMessageToSeeker} />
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
