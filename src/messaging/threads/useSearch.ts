import { useState } from 'react';
import { useTimers } from '@/services/clock';

/** The state of a `SearchHeader`. Key the list by `round`: it then starts with a spinner and hears no old reply. */
export function useSearch(delay: number, onNewRound?: () => void) {
  const timers = useTimers();
  const [isOpen, setOpen] = useState(false);
  const [isTyping, setTyping] = useState(false);
  const [{ query, round }, setShown] = useState({ query: '', round: 0 });

  function show(text: string) {
    timers.cancelAll();
    setTyping(false);
    setShown((before) => ({ query: text, round: before.round + 1 }));
    onNewRound?.();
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
