import { useWatched } from '@/platform/common/signal';
import { AttachControls } from '../attachments/AttachControls';
import type { Attachments } from '../attachments/useAttachments';
import { InputRow, SendButton } from './InputRow';
import type { ConversationHandle } from './useConversation';

type ComposerProps = {
  conversation: Pick<ConversationHandle, 'outbox' | 'changeDraft' | 'send'>;
  attachments: Attachments;
  /** A group's input has one line, and its menu asks for no permission. */
  isGroup?: boolean;
};

/** The input row of a chat with an outbox. */
export function Composer({
  conversation: { outbox, changeDraft, send },
  attachments,
  isGroup,
}: ComposerProps) {
  const { draft, refusals } = useWatched(outbox);
  const controls = (
    <AttachControls attachments={attachments} showsCamera={draft === ''} asksPermission={!isGroup} />
  );

  function sendDraft() {
    if (draft !== '') attachments.forgetNotSent();
    send();
  }

  return (
    <InputRow {...{ draft, refusals, changeDraft, controls }} isSingleLine={isGroup}>
      <SendButton isReady={draft !== ''} onPress={sendDraft} />
    </InputRow>
  );
}
