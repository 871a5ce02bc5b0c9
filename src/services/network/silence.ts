import { type CancelTimer, clock } from '../clock';

const TICK = 5000;
const LONG = 60_000;

/** For how long requests have waited while nothing came back, not even a failure. A phone's sleep does not count. */
let waited = 0;
let stopCounting: CancelTimer | undefined;

export function waitForAnswer() {
  stopCounting ??= clock.app.every(TICK, () => {
    waited += TICK;
  });
}

export function hearServer() {
  stopCounting?.();
  stopCounting = undefined;
  waited = 0;
}

/** Whoever has many requests to make can then spare the provider the wait for each. */
export const isServerSilent = () => waited >= LONG;
