import { browserStorage } from '../pretend/browserStorage';

const storage = browserStorage('app:');

export const keyValue = {
  get: async (key: string) => storage.get(key),
  set: async (key: string, value: string) => storage.set(key, value),
  remove: async (key: string) => storage.remove(key),
  clear: async (kept?: string[]) => storage.clear(kept),
};
