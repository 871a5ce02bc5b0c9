import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { accepted, errorMarkup } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import { IconButton } from '@/widgets';
import { InputRow, SendButton, SendSpinner, unsentPartOf } from '../conversation/InputRow';
import type { Id } from '../routes';
import { replyToEnquiry } from './api';

type Props = {
  enquiryId: Id | undefined;
  onKey: () => void;
  onWriting?: (isWriting: boolean) => void;
  /** Without it the icon asks why the enquiry was not converted. */
  onArchiveIconPress?: () => void;
};

const tellUnsent = () => showSnackBarMessage('negetive', 'Unable to send message to the student');

/** The text stays until the server has taken it; the sent message comes with the reload. */
export function EnquiryMessageInputBar({ enquiryId, onKey, onWriting, onArchiveIconPress }: Props) {
  const [message, setMessage] = useState('');
  const [errorMessage, setErrorMessage] = useState('');

  const [sendMessageToSeeker, isSending] = useSubmitOnce(async () => {
    const reply = await replyToEnquiry(enquiryId, message);
    if (!accepted(reply)) return errorMarkup(reply) ? setErrorMessage(errorMarkup(reply)) : tellUnsent();
    setMessage((typed) => unsentPartOf(typed, message));
    setErrorMessage('');
    store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
  }, tellUnsent);

  function changeDraft(typed: string) {
    setMessage(typed);
    onKey();
  }

  return (
    <InputRow
      draft={message}
      changeDraft={changeDraft}
      onWriting={onWriting}
      refusals={errorMessage ? [errorMessage] : []}
    >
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
