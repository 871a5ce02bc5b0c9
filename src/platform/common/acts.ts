import { createSignal } from './signal';

/** The provider has pressed something or typed a letter: whatever only informs may go, once it was seen. */
export const acts = createSignal();
