import { useSyncExternalStore } from 'react';

export type Unsubscribe = () => void;

/** Something that happens, and those who want to hear of it. */
export function createSignal<Value = void>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    listen(listener: (value: Value) => void): Unsubscribe {
      // Wrapped, so that a function given twice is two subscriptions.
      const subscription = (value: Value) => listener(value);
      listeners.add(subscription);
      return () => void listeners.delete(subscription);
    },
    send(value: Value) {
      for (const listener of [...listeners]) listener(value);
    },
    isHeard: () => listeners.size > 0,
  };
}

/** State that lives outside React, with a signal for its changes. A component reads it with `useWatched`. */
export class Watched<State extends object> {
  private readonly changes = createSignal();

  constructor(protected state: State) {}

  getState = () => this.state;

  subscribe = this.changes.listen;

  change(fields: Partial<State>) {
    this.replace({ ...this.state, ...fields });
  }

  replace(state: State) {
    this.state = state;
    this.changes.send();
  }
}

export function useWatched<State extends object>({ subscribe, getState }: Watched<State>) {
  return useSyncExternalStore(subscribe, getState);
}
