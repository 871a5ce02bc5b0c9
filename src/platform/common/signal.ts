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
