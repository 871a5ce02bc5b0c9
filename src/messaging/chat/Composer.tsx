import { useState } from 'react';
import { AttachControls } from '../attachments/AttachControls';
import type { Attachments } from '../attachments/useAttachments';
import { InputRow, SendButton } from '../conversation/InputRow';
import type { ConversationHandle } from '../conversation/useConversation';
import { useOutcomes } from '../outbox/useOutcomes';

type ComposerProps = {
  conversation: Pick<ConversationHandle, 'outbox' | 'sendText' | 'noteTyping' | 'chime'>;
  attachments: Attachments;
  /** A group's input has one line, and its menu asks for no permission. */
  isGroup?: boolean;
};

/** The input row of a chat with an outbox. */
export function Composer({
  conversation: { outbox, sendText, noteTyping, chime },
  attachments,
  isGroup,
}: ComposerProps) {
  const [draft, setDraft] = useState('');
  const [refusal, setRefusal] = useState('');

  useOutcomes(outbox, ({ id, body, state, isRetry, refusal }) => {
    if (body !== undefined && state === 'accepted') chime();
    // A refused text comes back for correction, unless something else was typed: then its bubble tells why.
    if (!refusal || body === undefined || isRetry || draft !== '') return;
    setDraft(body);
    setRefusal(refusal);
    outbox.discard(id);
  });

  function send() {
    if (draft === '') return;
    setDraft('');
    setRefusal('');
    outbox.forgetNotSent();
    void sendText(draft);
  }

  function changeDraft(typed: string) {
    setDraft(typed);
    noteTyping();
  }

  const controls = (
    <AttachControls attachments={attachments} showsCamera={draft === ''} asksPermission={!isGroup} />
  );
  return (
    <InputRow {...{ draft, refusal, changeDraft, controls }} isSingleLine={isGroup}>
      <SendButton isReady={draft !== ''} onPress={send} />
    </InputRow>
  );
}
