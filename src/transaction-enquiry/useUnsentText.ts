import { useSyncExternalStore } from 'react';
import type { EnquiryId } from '@/enquiry-detail';
import { onSessionChange } from '@/services/session/sessionNumber';

const texts = new Map<string, string>();
const listeners = new Set<() => void>();
onSessionChange(() => texts.clear());

/**
 * What the provider has typed about an enquiry and the server has not taken yet. It outlives the page,
 * which is replaced by a fresh one after every chat and booking.
 */
export function useUnsentText(kind: 'notes' | 'response', enquiryId: EnquiryId) {
  const key = `${kind} ${enquiryId}`;
  const text = useSyncExternalStore(subscribe, () => texts.get(key));

  function keep(typed: string | undefined) {
    if (typed === undefined) texts.delete(key);
    else texts.set(key, typed);
    for (const listener of listeners) listener();
  }

  return {
    text,
    keep,
    discard: () => keep(undefined),
    /** Whatever was typed while `sent` was on its way stays. */
    markTaken: (sent: string) => texts.get(key) === sent && keep(undefined),
  };
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
