import { useState } from 'react';
import type { EnquiryId } from '@/enquiry-detail';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Refusal } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { loadDraft } from '../api';
import type { Composer } from './useComposer';

/** Lets the marketplace's assistant write the message, and brings back what stood there before. */
export function useAssistantDraft(enquiryId: EnquiryId, { message, write }: Composer) {
  const [originalMessage, setOriginalMessage] = useState<string>();
  const begin = useLatest();

  const [generate, isGenerating] = useSubmitOnce(async () => {
    const isStillWanted = begin();
    const reply = await loadDraft(enquiryId);
    if (!isStillWanted()) return;
    if (!reply.data?.trim()) throw new Refusal(errorText(reply));
    setOriginalMessage(message);
    write(reply.data);
  });

  function undo() {
    write(originalMessage ?? '');
    setOriginalMessage(undefined);
  }

  return { generate, isGenerating, canUndo: originalMessage !== undefined, undo };
}
