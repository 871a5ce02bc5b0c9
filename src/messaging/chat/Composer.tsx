import { useState } from 'react';
import { useWatched, Watched } from '@/platform/common/signal';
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
  // Not React's own state: both halves of a double tap can come before the next draw.
  const [input] = useState(() => new Watched({ draft: '', refusal: '' }));
  const { draft, refusal } = useWatched(input);

  useOutcomes(outbox, ({ id, body, state, isRetry, refusal }) => {
    if (body !== undefined && state === 'accepted') chime();
    // A refused text comes back for correction, unless something else was typed: then its bubble tells why.
    if (!refusal || body === undefined || isRetry || input.getState().draft !== '') return;
    input.change({ draft: body, refusal });
    outbox.discard(id);
  });

  function send() {
    const text = input.getState().draft;
    if (text === '') return;
    input.change({ draft: '', refusal: '' });
    outbox.forgetNotSent();
    void sendText(text);
  }

  function changeDraft(typed: string) {
    input.change({ draft: typed });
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
