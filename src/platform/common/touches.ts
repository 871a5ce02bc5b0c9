import { acts } from './acts';

/** What makes a touch the next one of a double tap: milliseconds after the last one, and points beside it. */
const DOUBLE_TAP = { within: 500, around: 24 };

type Touch = { pageX: number; pageY: number; time: number };

/** The last touch, and the control that took the first press of the quick taps that it belongs to. */
let last: Touch & { control?: string } = { pageX: 0, pageY: 0, time: Number.NEGATIVE_INFINITY };

/** A finger may go on tapping so long after the page that it taps for has gone. */
const GOES_ON = 1500;
/** A page that comes back so soon after a press was asked for by it, as by an arrow or the phone's own Back. */
const ASKED_FOR = 300;
let actedAt = Number.NEGATIVE_INFINITY;
let cameBackAt = Number.NEGATIVE_INFINITY;
acts.listen(() => {
  actedAt = Date.now();
});

/** A page has come back, and its buttons may lie where those of another were. */
export function noteComeback() {
  if (Date.now() - actedAt >= ASKED_FOR) cameBackAt = Date.now();
}

/** Hears of every touch, as a hurried finger goes on tapping while a page loads and nothing can be pressed. */
export function noteTouch({ pageX, pageY, time }: Touch) {
  const isThere = Math.hypot(pageX - last.pageX, pageY - last.pageY) < DOUBLE_TAP.around;
  const isNext = isThere && time - last.time < DOUBLE_TAP.within;
  // Whoever presses elsewhere has seen the page.
  if (!isThere) cameBackAt = Number.NEGATIVE_INFINITY;
  const isForTheOther = Date.now() - cameBackAt < GOES_ON;
  last = { pageX, pageY, time, control: isForTheOther ? 'gone' : isNext ? last.control : undefined };
}

/**
 * Whether the last touch may press this control: not as the rest of a double tap, unless on one that `repeats`
 * and took the first tap too.
 */
export function isMeantFor(control: string, repeats = false) {
  const isFirst = last.control === undefined;
  last.control ??= control;
  return isFirst || (repeats && last.control === control);
}
