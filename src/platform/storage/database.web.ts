import { DatabaseInUse } from '../common/DatabaseInUse';
import { hasPage } from '../pretend/browserStorage';
import type { Database } from './database';

export { DatabaseInUse };

/** The engine is a large download, so it waits for its first use. */
export const isDatabaseBuiltIn = false;

/** Long enough for the page before a reload to let go. */
const WAIT_FOR_OTHER_TAB = 1500;
const WAIT_FOR_ENGINE = 15_000;

const FILE_POOL = { folder: 'expo-sqlite', size: 6 };

let isOurs = false;

export async function openDatabase(fileName: string): Promise<Database> {
  if (hasPage && !isOurs) {
    await claimForThisTab(fileName);
    await completeFilePool();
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

// Asked beforehand, because the library does not recover from an attempt that met another tab.
function claimForThisTab(fileName: string) {
  return new Promise<void>((resolve, reject) => {
    navigator.locks
      .request(fileName, { signal: AbortSignal.timeout(WAIT_FOR_OTHER_TAB) }, () => {
        isOurs = true;
        resolve();
        return new Promise(() => 'held until the tab closes');
      })
      .catch(() => reject(new DatabaseInUse()));
  });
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
