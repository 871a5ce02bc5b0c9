import { clearTimeout, setTimeout } from 'node:timers';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Can be set, and runs on from there. */
export class WorldClock {
  private ahead: number;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  constructor(now: number) {
    this.ahead = now - Date.now();
  }

  /** Milliseconds since 1970. */
  now(): number {
    return Date.now() + this.ahead;
  }

  set(now: number) {
    this.ahead = now - Date.now();
  }

  /** Runs after so many real milliseconds, unless the world has ended by then. */
  after(delay: number, action: () => void) {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      action();
    }, delay);
    this.timers.add(timer);
  }

  stopTimers() {
    for (const timer of this.timers) clearTimeout(timer);
  }
}
