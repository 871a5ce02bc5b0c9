/** A touch that has moved further is a swipe, and no longer a tap. */
export const SWIPE_DISTANCE = 30;
/** The share of the finger's way that a swiped view follows. */
export const SWIPE_FOLLOWING = 0.3;
export const SETTLING_MILLISECONDS = 150;
