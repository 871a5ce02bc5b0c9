import { createSignal, type Unsubscribe } from './signal';

/** For what starts the app, and so happens before anyone listens: the last such value waits for a listener. */
export function createHeldSignal<Value extends object | string>() {
  const signal = createSignal<Value>();
  let held: Value | undefined;
  return {
    isHeard: signal.isHeard,
    send(value: Value) {
      if (signal.isHeard()) signal.send(value);
      else held = value;
    },
    listen(listener: (value: Value) => void): Unsubscribe {
      const stop = signal.listen(listener);
      const waiting = held;
      held = undefined;
      if (waiting) listener(waiting);
      return stop;
    },
  };
}
