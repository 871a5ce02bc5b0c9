import { EventEmitter } from 'node:events';

type Listener = (...values: unknown[]) => void;

/** What Expo's modules, and the objects that they hand out, are made of. */
export class SharedObject {
  #events = new EventEmitter().setMaxListeners(0);
  addListener(name: string, listener: Listener) {
    this.#events.on(name, listener);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.#events.off(name, listener);
  }
  removeAllListeners(name: string) {
    this.#events.removeAllListeners(name);
  }
  emit(name: string, ...values: unknown[]) {
    this.#events.emit(name, ...values);
  }
  release() {}
}
