import { useSyncExternalStore } from 'react';
import type { EnquiryId } from '@/enquiry-detail';
import { createSignal } from '@/platform/common/signal';
import { onSessionChange } from '@/services/session/sessionNumber';

const kept = new Map<string, string>();
const changes = createSignal();
onSessionChange(() => kept.clear());

/**
 * Notes that the provider has typed and the server has not taken yet. They outlive the page, which Back
 * closes and a chat or a booking replaces, and end with the session.
 */
export function useUnsavedNotes(enquiryId: EnquiryId) {
  const key = String(enquiryId);
  const current = () => kept.get(key);
  const value = useSyncExternalStore(changes.listen, current);

  function keep(typed: string | undefined) {
    if (typed === undefined) kept.delete(key);
    else kept.set(key, typed);
    changes.send();
  }

  return {
    value,
    keep,
    /** Whatever was typed while `sent` was on its way stays. */
    markTaken: (sent: string) => current() === sent && keep(undefined),
  };
}
