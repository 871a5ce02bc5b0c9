import { useInsertionEffect, useRef } from 'react';

/** Should a letter reach a field that has just gone, no draw follows, and nothing could be pressed any more. */
const PATIENCE = 1000;

let areDrawn = true;
let waiting: (() => void)[] = [];
let overdue: ReturnType<typeof setTimeout> | undefined;

/** For the text input: its holder hears of a letter, and the next draw shows it. */
export function noteLetter() {
  areDrawn = false;
}

export function noteDraw() {
  areDrawn = true;
  clearTimeout(overdue);
  overdue = undefined;
  for (const act of waiting) queueMicrotask(act);
  waiting = [];
}

/**
 * A busy phone hands over several events at once, and nothing is drawn between them: a press right behind the last
 * letter would send the text without it. So it waits for the draw, and then runs the newest `act`.
 */
export function useAfterLetters<Given extends { persist?: () => void } | undefined>(
  act: ((event: Given) => void) | null | undefined,
) {
  const newest = useRef(act);
  useInsertionEffect(() => {
    newest.current = act;
  });
  return (event: Given) => {
    if (areDrawn) return act?.(event);
    event?.persist?.();
    waiting.push(() => newest.current?.(event));
    overdue ??= setTimeout(noteDraw, PATIENCE);
  };
}
