import BlobUtil from 'react-native-blob-util';
import { safeFileName } from '../common/safeFileName';
import { showAlert } from '../dialogs';

// What is picked, shared or sent, and each PDF that is opened, is copied into the app's cache. No library deletes it.

const COPIES =
  /^(DocumentPicker|ImagePicker|ImageManipulator|received-.*|rnfb-form-tmp.*|[\da-f]{40}\.pdf.*)$/;

let received = 0;

/** Brings a file into the cache, off the thread that draws. Resolves with its new address. */
export async function intoCache(way: 'cp' | 'mv', source: string, name: string): Promise<string> {
  const folder = `${BlobUtil.fs.dirs.CacheDir}/received-${Date.now()}-${++received}`;
  // The PDF viewer decodes a path twice, and an iPhone crashes on a "%" that is left.
  const path = `${folder}/${safeFileName(name)}`;
  await BlobUtil.fs.mkdir(folder);
  try {
    await BlobUtil.fs[way](source, path);
  } catch (error) {
    // Half a file may have taken the phone's last room.
    await BlobUtil.fs.unlink(folder);
    throw error;
  }
  return `file://${encodeURI(path)}`;
}

/** To be called once, before this run can copy anything. Leaves all as it is while an old copy `isAwaited`. */
export async function deleteOldCopies(isAwaited: () => Promise<boolean>): Promise<void> {
  const { CacheDir } = BlobUtil.fs.dirs;
  const names = await BlobUtil.fs.ls(CacheDir);
  if (await isAwaited()) return;
  for (const name of names) if (COPIES.test(name)) await BlobUtil.fs.unlink(`${CacheDir}/${name}`);
}

export function tellNoRoom() {
  showAlert('No room on your phone', 'Please delete something that you no longer need, and try again.');
}
