/** False under the unit tests, which run the browser forms without a page. */
export const hasPage = typeof document !== 'undefined';

/** A corner of the browser's local storage. Without a page it lives in memory. */
export function browserStorage(prefix: string) {
  const memory = new Map<string, string>();
  if (!hasPage) {
    return {
      get: (key: string) => memory.get(key) ?? null,
      set: (key: string, value: string) => void memory.set(key, value),
      remove: (key: string) => void memory.delete(key),
      clear(kept: string[] = []) {
        for (const key of [...memory.keys()]) if (!kept.includes(key)) memory.delete(key);
      },
    };
  }
  return {
    get: (key: string) => localStorage.getItem(prefix + key),
    set: (key: string, value: string) => localStorage.setItem(prefix + key, value),
    remove: (key: string) => localStorage.removeItem(prefix + key),
    clear(kept: string[] = []) {
      const spared = kept.map((key) => prefix + key);
      for (const key of Object.keys(localStorage)) {
        if (key.startsWith(prefix) && !spared.includes(key)) localStorage.removeItem(key);
      }
    },
  };
}
