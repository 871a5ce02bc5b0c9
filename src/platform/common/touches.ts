/** What makes a touch the next one of a double tap: milliseconds after the last one, and points beside it. */
const DOUBLE_TAP = { within: 500, around: 24 };
/** So long a finger may go on tapping for what has gone, before anybody could read what has come there. */
const GOES_ON = 1500;

type Touch = { pageX: number; pageY: number; time: number };

export type PressRules = {
  /** Each of several quick taps counts, as on an arrow to the next week. */
  repeats?: boolean;
  /** Whoever presses must have seen for whom: one press spends coins. */
  spendsCoins?: boolean;
};

/** The last touch, and the control that took the first press of the quick taps that it belongs to. */
let last: Touch & { hasMoved?: boolean; control?: string } = {
  pageX: 0,
  pageY: 0,
  time: Number.NEGATIVE_INFINITY,
};
let unseenSince = Number.NEGATIVE_INFINITY;

/** Something has come, perhaps under a finger that goes on tapping. */
export function noteUnseen() {
  unseenSince = Date.now();
}

/** Hears of every touch, as a hurried finger goes on tapping while a page loads and nothing can be pressed. */
export function noteTouch({ pageX, pageY, time }: Touch) {
  const hasMoved = Math.hypot(pageX - last.pageX, pageY - last.pageY) >= DOUBLE_TAP.around;
  const isNext = !hasMoved && time - last.time < DOUBLE_TAP.within;
  last = { pageX, pageY, time, hasMoved, control: isNext ? last.control : undefined };
}

/**
 * Whether the last touch may press this control: not as the rest of a double tap, unless on one that `repeats`
 * and took the first tap too, and not one that `spendsCoins` by going on tapping where something else was.
 */
export function isMeantFor(control: string, { repeats, spendsCoins }: PressRules = {}) {
  const isFirst = last.control === undefined;
  last.control ??= control;
  const isBlind = !last.hasMoved && Date.now() - unseenSince < GOES_ON;
  if ((spendsCoins && isBlind) || !(isFirst || (repeats && last.control === control))) return false;
  // What a blind press leads to has not been seen either.
  unseenSince = isBlind ? Date.now() : Number.NEGATIVE_INFINITY;
  return true;
}
