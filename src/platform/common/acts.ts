import { createSignal } from './signal';

/** The provider has pressed something or typed a letter: whatever only informs has been seen, and goes. */
export const acts = createSignal();
