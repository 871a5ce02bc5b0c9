import { useState } from 'react';
import { type EnquiryId, tellRefusal, useUnsent } from '@/enquiry-detail';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { saveNotes } from '../api';

export type Notes = ReturnType<typeof useNotes>;

/** The provider's private notes. What was typed or saved here stands over whatever a reload brings. */
export function useNotes(enquiryId: EnquiryId, loadedNotes: string | undefined) {
  const typed = useUnsent('notes', enquiryId);
  const [savedHere, setSavedHere] = useState<string>();
  const saved = savedHere ?? loadedNotes;
  const text = typed.value ?? saved;

  const [save, isSaving] = useSubmitOnce(async () => {
    const sent = text ?? '';
    const outcome = await saveNotes(enquiryId, sent);
    if (!outcome.isDone) return tellRefusal(outcome);
    setSavedHere(sent);
    typed.markTaken(sent);
  });

  return { text, edit: typed.keep, isNotesChanged: text !== saved, save, isSaving };
}
