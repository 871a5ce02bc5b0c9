/** State that lives outside React, in the form that `useSyncExternalStore` reads. */
export class Watched<State> {
  private readonly listeners = new Set<() => void>();

  constructor(protected state: State) {}

  getState = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  protected change(fields: Partial<State>) {
    this.state = { ...this.state, ...fields };
    for (const listener of [...this.listeners]) listener();
  }
}
