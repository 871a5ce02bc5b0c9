import { useEffect, useState } from 'react';

export type CancelTimer = () => void;

/** Timers with one owner, which ends them all at once. */
export class Timers {
  private readonly running = new Set<CancelTimer>();

  after = (milliseconds: number, action: () => void): CancelTimer => {
    const id = setTimeout(() => {
      cancel();
      action();
    }, milliseconds);
    const cancel = this.track(() => clearTimeout(id));
    return cancel;
  };

  every = (milliseconds: number, action: () => void): CancelTimer => {
    const id = setInterval(action, milliseconds);
    return this.track(() => clearInterval(id));
  };

  cancelAll = () => {
    for (const cancel of this.running) cancel();
  };

  private track(stop: () => void): CancelTimer {
    const cancel = () => {
      stop();
      this.running.delete(cancel);
    };
    this.running.add(cancel);
    return cancel;
  }
}

/** How far the phone's clock is behind the server's. */
let lag = 0;
/** When `moment` last looked, by the time of day and by the phone's running time, and what it answered. */
let looked = { time: Date.now(), running: performance.now() };
let moment = looked.time;

/** Each answer tells the server's time, by which classes begin. A phone's clock may be hours off, or be set meanwhile. */
export function hearTime(date: string | null) {
  const difference = Date.parse(date ?? '') - Date.now();
  // Less than that is the network's doing.
  if (Math.abs(difference - lag) > 120_000) lag = difference;
}

/** The only source of "now" and of timers. Tests set and advance it with their runner's fake time. */
export const clock = {
  /** Milliseconds since 1970, by the server's clock once it is known. */
  now: () => Date.now() + lag,
  date: () => new Date(clock.now()),
  /** By the phone's own clock, for what is stored: the next start reads it before it knows the server's. */
  byPhone: () => Date.now(),
  /**
   * For what came first, and how long ago: it never runs back, as the other two do when a clock is set. The phone's
   * running time alone would not do, since an Android's stands still while it sleeps.
   */
  moment() {
    const before = looked;
    looked = { time: Date.now(), running: performance.now() };
    // Whichever went further. The time of day knows whole milliseconds only, which would add up.
    moment += Math.max(looked.time - before.time - 1, looked.running - before.running);
    return moment;
  },
  /** Timers that live as long as the app. */
  app: new Timers(),
  /** Timers that end with a sign-in, a member switch or a sign-out. */
  session: new Timers(),
};

const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 60_000;

/**
 * How long to wait after so many failures in a row: twice as long each time, up to a minute, and a random share of it,
 * since a server that struggles would stay down under phones that all ask again at once.
 */
export const pauseAfter = (failures: number) =>
  Math.min(SHORTEST_PAUSE * 2 ** failures, LONGEST_PAUSE) * (0.5 + Math.random() / 2);

/** Timers that end when the component goes. */
export function useTimers(): Timers {
  const [timers] = useState(() => new Timers());
  useEffect(() => timers.cancelAll, [timers]);
  return timers;
}
