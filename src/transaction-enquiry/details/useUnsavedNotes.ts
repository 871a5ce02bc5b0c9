import type { EnquiryId } from '@/enquiry-detail';
import { useWatched, Watched } from '@/platform/common/signal';
import { onSessionChange } from '@/services/session/sessionNumber';

const kept = new Watched<Record<EnquiryId, string | undefined>>({});
onSessionChange(() => kept.replace({}));

/**
 * Notes that the provider has typed and the server has not taken yet. They outlive the page, which Back
 * closes and a chat or a booking replaces, and end with the session.
 */
export function useUnsavedNotes(enquiryId: EnquiryId) {
  const keep = (typed: string | undefined) => kept.change({ [enquiryId]: typed });
  return {
    value: useWatched(kept)[enquiryId],
    keep,
    /** Whatever was typed while `sent` was on its way stays. */
    markTaken: (sent: string) => kept.getState()[enquiryId] === sent && keep(undefined),
  };
}
