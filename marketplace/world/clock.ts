import { clearTimeout, setTimeout } from 'node:timers';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Can be set, and runs on from there. */
export class WorldClock {
  private ahead: number;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private events: { at: number; action: () => void }[] = [];

  constructor(now: number) {
    this.ahead = now - Date.now();
  }

  /** Milliseconds since 1970. */
  now(): number {
    return Date.now() + this.ahead;
  }

  set(now: number) {
    this.ahead = now - Date.now();
    this.runDueEvents();
  }

  /** Runs when this clock has come to that instant, also by being set. */
  at(instant: number, action: () => void) {
    this.events.push({ at: instant, action });
    // A timer may run a moment early.
    this.after(instant - this.now() + 10, this.runDueEvents);
  }

  private runDueEvents = () => {
    const now = this.now();
    const due = this.events.filter(({ at }) => at <= now);
    this.events = this.events.filter(({ at }) => at > now);
    for (const { action } of due) action();
  };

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
