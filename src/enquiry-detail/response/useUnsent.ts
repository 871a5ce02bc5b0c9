import { useSyncExternalStore } from 'react';
import { onSessionChange } from '@/services/session/sessionNumber';
import type { EnquiryId } from '../api';

const kept = new Map<string, unknown>();
const listeners = new Set<() => void>();
onSessionChange(() => kept.clear());

/**
 * What the provider has typed about an enquiry and the server has not taken yet. It outlives the page,
 * which Back closes and a chat or a booking replaces, and ends with the session.
 * Each `kind` always holds the same type of value.
 */
export function useUnsent<Value = string>(kind: 'notes' | 'response' | 'quotedAnswer', enquiryId: EnquiryId) {
  const key = `${kind} ${enquiryId}`;
  const current = () => kept.get(key) as Value | undefined;
  const value = useSyncExternalStore(subscribe, current);

  function keep(typed: Value | undefined) {
    if (typed === undefined) kept.delete(key);
    else kept.set(key, typed);
    for (const listener of listeners) listener();
  }

  return {
    value,
    keep,
    discard: () => keep(undefined),
    /** Whatever was typed while `sent` was on its way stays. */
    markTaken: (sent: Value) => current() === sent && keep(undefined),
  };
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
