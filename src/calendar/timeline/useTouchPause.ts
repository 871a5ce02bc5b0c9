import { useRef } from 'react';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';

/**
 * Puts a step off until no finger is on the view. Were the view to move under one, its press would be lost or
 * meet something else.
 */
export function useTouchPause() {
  const isTouched = useRef(false);
  const waiting = useRef<() => void>(undefined);
  const timers = useTimers();

  const touch = () => {
    isTouched.current = true;
  };
  const release = () => {
    isTouched.current = false;
    const step = waiting.current;
    waiting.current = undefined;
    // After the press itself, which follows the release.
    if (step) timers.after(0, () => whenFree(step));
  };
  const whenFree = useStableCallback((step: () => void) => {
    if (isTouched.current) waiting.current = step;
    else step();
  });

  return {
    whenFree,
    /** Phones tell of touches, the browser of pointers, a mouse's among them. */
    touches: {
      onTouchStart: touch,
      onTouchEnd: release,
      onTouchCancel: release,
      onPointerDown: touch,
      onPointerUp: release,
      onPointerCancel: release,
      onPointerLeave: release,
    },
  };
}
