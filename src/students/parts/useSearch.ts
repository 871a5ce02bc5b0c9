import { useState } from 'react';
import { useTimers } from '@/services/clock';

export type Search = ReturnType<typeof useSearch>;

const TYPING_PAUSE = 100;

/** `text` follows the typing only when that pauses, so a burst of keys makes one search. */
export function useSearch() {
  const [text, setText] = useState('');
  const [isOpen, setOpen] = useState(false);
  const timers = useTimers();
  return {
    text,
    isOpen,
    open: () => setOpen(true),
    type(typed: string) {
      timers.cancelAll();
      timers.after(TYPING_PAUSE, () => setText(typed));
    },
    close() {
      timers.cancelAll();
      setText('');
      setOpen(false);
    },
  };
}
