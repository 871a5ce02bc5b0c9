import { hasPage } from '../pretend/browserStorage';
import type { Database } from './database';

/** The engine is a large download, so it waits for its first use. */
export const isDatabaseBuiltIn = false;

/** Long enough for the page before a reload to let go. */
const MOST_TRIES = 8;
const PAUSE_BETWEEN_TRIES = 200;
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
async function claimForThisTab(fileName: string) {
  for (let tries = 1; !(await isGranted(fileName)); tries += 1) {
    if (tries === MOST_TRIES) throw new Error('The database is open in another tab');
    await new Promise((resolve) => setTimeout(resolve, PAUSE_BETWEEN_TRIES));
  }
}

/** Answers at once. Waiting for the lock with a time limit, a busy page could miss that it has been given it. */
function isGranted(fileName: string) {
  return new Promise<boolean>((resolve, reject) => {
    navigator.locks
      .request(fileName, { ifAvailable: true }, (lock) => {
        isOurs = lock !== null;
        resolve(isOurs);
        return isOurs ? new Promise(() => 'held until the tab closes') : undefined;
      })
      .catch(reject);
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
