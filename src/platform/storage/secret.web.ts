import { browserStorage, hasPage } from '../pretend/browserStorage';

/** Each value is sealed with a key of its own, which the browser uses but never hands out. */
type Sealed = { key: CryptoKey; iv: Uint8Array<ArrayBuffer>; bytes: ArrayBuffer };

const STORE = 'secrets';
const memory = browserStorage('secret:');
let database: Promise<IDBDatabase> | undefined;

export const secret = {
  async get(name: string): Promise<string | null> {
    if (!hasPage) return memory.get(name);
    const sealed = await inStore<Sealed | undefined>('readonly', (store) => store.get(name));
    if (!sealed) return null;
    const { key, iv, bytes } = sealed;
    return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes));
  },

  async set(name: string, value: string): Promise<void> {
    if (!hasPage) return memory.set(name, value);
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
    await inStore('readwrite', (store) => store.put({ key, iv, bytes } satisfies Sealed, name));
  },

  async remove(name: string): Promise<void> {
    if (!hasPage) return memory.remove(name);
    await inStore('readwrite', (store) => store.delete(name));
  },
};

async function inStore<Result>(mode: IDBTransactionMode, ask: (store: IDBObjectStore) => IDBRequest<Result>) {
  database ??= openDatabase();
  const transaction = (await database).transaction(STORE, mode);
  const request = ask(transaction.objectStore(STORE));
  return new Promise<Result>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

function openDatabase() {
  return new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('keystore');
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => {
      database = undefined;
      reject(request.error);
    };
  });
}
