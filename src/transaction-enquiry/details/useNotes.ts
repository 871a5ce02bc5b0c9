import { useState } from 'react';
import type { EnquiryId } from '@/enquiry-detail';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import { saveNotes } from '../api';
import { useUnsavedNotes } from './useUnsavedNotes';

export type Notes = ReturnType<typeof useNotes>;

/** The provider's private notes. What was typed or saved here stands over whatever a reload brings. */
export function useNotes(enquiryId: EnquiryId, loadedNotes: string | undefined) {
  const typed = useUnsavedNotes(enquiryId);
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
