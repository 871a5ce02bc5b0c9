import { type EnquiryId, loadEnquiryDetail, type useEnquiry } from '@/enquiry-detail';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Known } from '@/services/network/Known';
import { showSnackBarMessage } from '@/services/snackBar';
import { saveNotes } from '../api';
import { useUnsavedNotes, withNewer } from './useUnsavedNotes';

export type Notes = ReturnType<typeof useNotes>;

const CHANGED = 'Somebody else has changed these notes. Please look through them and save again.';

/** The provider's private notes. Nothing that somebody else has saved meanwhile is overwritten unread. */
export function useNotes(enquiryId: EnquiryId, detail: ReturnType<typeof useEnquiry>['detail']) {
  const { draft, keep, markTaken } = useUnsavedNotes(enquiryId);
  const forgetTyping = useForgetTyping();
  const saved = detail.data?.enquiryNotes;
  const text = draft ? withNewer(draft, saved) : saved;
  const known = draft?.known ?? new Known();
  const edit = (typed: string) => keep({ text: typed, known: known.add(saved) });

  const [save, isSaving] = useSubmitOnce(async () => {
    // Before the wait, in which a message may be begun. Notes that are not saved outlast the page by themselves.
    forgetTyping();
    const sent = text ?? '';
    edit(sent);
    const latest = await loadEnquiryDetail(enquiryId);
    detail.show(latest);
    if (withNewer({ text: sent, known }, latest.enquiryNotes) !== sent)
      return showSnackBarMessage('negetive', CHANGED);
    known.add(sent);
    await saveNotes(enquiryId, sent);
    detail.update((record) => ({ ...record, enquiryNotes: sent }));
    markTaken(sent);
  });

  return { text, edit, isNotesChanged: text !== saved, save, isSaving };
}
