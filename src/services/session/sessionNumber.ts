import { createSignal } from '@/platform/common/signal';
import { clock } from '../clock';

let current = 0;
const changes = createSignal();

/**
 * Rises with every sign-in, member switch and sign-out. Work that waits notes it first, and changes
 * nothing if it differs afterwards. `createRequest` does so for every reply.
 */
export function sessionNumber() {
  return current;
}

/** For whatever keeps an account's data in memory and must forget it. */
export const onSessionChange = changes.listen;

export function raiseSessionNumber() {
  current += 1;
  clock.session.cancelAll();
  changes.send();
}
