import { toast } from '../dialogs';
import { hasPage } from '../pretend/browserStorage';
import type { Database } from './database';

/** The engine is a large download, so it waits for its first use. */
export const isDatabaseBuiltIn = false;

const WAIT_FOR_ENGINE = 15_000;
/** The page before a reload has let go by then. */
const WAIT_FOR_TAB = 2000;

const FILE_POOL = { folder: 'expo-sqlite', size: 6 };

let claim: Promise<void> | undefined;

export async function openDatabase(fileName: string): Promise<Database> {
  if (hasPage) {
    claim ??= claimForThisTab(fileName);
    await claim;
  }
  const { openDatabaseAsync } = await import('expo-sqlite');

  return new Promise((resolve, reject) => {
    // The library never answers when its worker cannot be fetched.
    const timer = setTimeout(() => reject(new Error('The database did not start')), WAIT_FOR_ENGINE);
    openDatabaseAsync(fileName)
      .finally(() => clearTimeout(timer))
      .then(resolve, reject);
  });
}

/** Only one tab can open it, and the library does not recover from an attempt that met another. So the next one waits. */
async function claimForThisTab(fileName: string) {
  const tell = () => toast('Brivolo is open in another tab. Unsent messages are kept only there.');
  const telling = setTimeout(tell, WAIT_FOR_TAB);
  await new Promise<void>((resolve) => {
    // It never settles, so that the lock is kept until the tab closes.
    const keepLock = () => new Promise(() => resolve());
    void navigator.locks.request(fileName, keepLock);
  });
  clearTimeout(telling);
  await completeFilePool();
}

// The library makes its pool of files one by one, and only when there is none. A reload in the middle of
// that would leave this browser with too few for good.
async function completeFilePool() {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(FILE_POOL.folder, { create: true });
  let size = 0;
  for await (const _ of folder.keys()) size += 1;
  if (size === 0) return;
  for (; size < FILE_POOL.size; size += 1) await folder.getFileHandle(`spare-${size}`, { create: true });
}
