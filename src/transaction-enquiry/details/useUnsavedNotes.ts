import type { EnquiryId } from '@/enquiry-detail';
import { useWatched, Watched } from '@/platform/common/signal';
import type { Known } from '@/services/network/Known';
import { onSessionChange } from '@/services/session/sessionNumber';

type Draft = { text: string; known: Known };

const kept = new Watched<Record<EnquiryId, Draft | undefined>>({});
onSessionChange(() => kept.replace({}));

/**
 * Notes that the provider has typed and the server has not taken yet. They outlive the page, which Back
 * closes and a chat or a booking replaces, and end with the session.
 */
export function useUnsavedNotes(enquiryId: EnquiryId) {
  const keep = (draft: Draft | undefined) => kept.change({ [enquiryId]: draft });
  return {
    draft: useWatched(kept)[enquiryId],
    keep,
    /** Whatever was typed while `sent` was on its way stays. */
    markTaken(sent: string) {
      const draft = kept.getState()[enquiryId];
      keep(draft?.text === sent ? undefined : draft);
    },
  };
}

/** The draft, below what somebody else has saved since it was begun. */
export function withNewer({ text, known }: Draft, saved = ''): string {
  const isRead = known.has(saved) || text.includes(saved);
  return isRead ? text : [saved, text].filter(Boolean).join('\n');
}
