import { useState } from 'react';
import { useTimers } from '../clock';

/** The pages glide on for a moment after the finger has lifted. */
const SWIPE_RUN_OUT = 500;

/** Whether the pages of a top-tab navigator are moving. It takes the `swipeProps`. */
export function useSwiping() {
  const [isSwiping, setSwiping] = useState(false);
  const timers = useTimers();
  const swipeProps = {
    // By default it closes the keyboard when it appears too, and home's pages do so behind a screen in use.
    keyboardDismissMode: 'on-drag' as const,
    screenListeners: {
      swipeStart() {
        timers.cancelAll();
        setSwiping(true);
      },
      swipeEnd: () => timers.after(SWIPE_RUN_OUT, () => setSwiping(false)),
    },
  };
  return { isSwiping, swipeProps };
}
