import { useState } from 'react';
import { useTimers } from '../clock';

export type SearchField = ReturnType<typeof useSearch>['header'];

/**
 * A search field that opens over a list. `query` follows the typing only when that pauses for `delay`. A list
 * keyed by `round` starts with a spinner at each search, and hears no old reply.
 */
export function useSearch(delay = 100) {
  const timers = useTimers();
  const [isOpen, setOpen] = useState(false);
  const [isTyping, setTyping] = useState(false);
  const [{ query, round }, setShown] = useState({ query: '', round: 0 });

  function show(text: string) {
    timers.cancelAll();
    setTyping(false);
    setShown((before) => ({ query: text, round: before.round + 1 }));
  }

  function onChangeText(text: string) {
    timers.cancelAll();
    setTyping(true);
    timers.after(delay, () => show(text));
  }

  function onCancel() {
    setOpen(false);
    show('');
  }

  return { query, round, isTyping, header: { isOpen, onOpen: () => setOpen(true), onChangeText, onCancel } };
}
