import { useState } from 'react';
import { useTimers } from '../clock';

/** The pages glide on for a moment after the finger has lifted. */
const SWIPE_RUN_OUT = 500;

/** Whether the pages of a top-tab navigator are moving. It takes `swipeListeners` as its `screenListeners`. */
export function useSwiping() {
  const [isSwiping, setSwiping] = useState(false);
  const timers = useTimers();
  const swipeListeners = {
    swipeStart() {
      timers.cancelAll();
      setSwiping(true);
    },
    swipeEnd: () => timers.after(SWIPE_RUN_OUT, () => setSwiping(false)),
  };
  return { isSwiping, swipeListeners };
}
