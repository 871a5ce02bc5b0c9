import { createRequire } from 'node:module';
import { AHEAD } from '../engine';

/** What a phone keeps when it is switched off. */
export type Disk = ReturnType<typeof emptyDisk>;
type Done = (errors: null | { message: string }[], result?: unknown) => void;

/** Path or address to content. */
class Files extends Map<string, string> {
  readonly writtenAt = new Map<string, number>();
  override set(path: string, content: string) {
    this.writtenAt.set(path, Date.now() + AHEAD);
    return super.set(path, content);
  }
}

export const emptyDisk = () => ({
  folder: crypto.randomUUID(),
  values: new Map<string, string>(),
  secrets: new Map<string, string>(),
  files: new Files(),
  /** What other apps have shared, until the app has taken it. */
  shared: [] as { shareType: 'text'; value: string }[],
  /** Nothing more can be written. */
  isFull: false,
  /** What the camera takes: a photo, or nothing. The phone ends the app behind it. */
  photo: undefined as string | undefined,
  /** The name of a document that whoever opens the document picker chooses. */
  document: undefined as string | undefined,
  /** The address of a video that whoever opens the gallery chooses. */
  video: undefined as string | undefined,
  /** The provider talks on the phone, which keeps the sound to itself. */
  isInCall: false,
  runsFilms: false,
  /** The permissions that the phone has taken back. */
  takenBack: new Set<string>(),
});

const FULL = 'database or disk is full (code 13)';

export const keyValueModule = (disk: Disk, { values } = disk) => ({
  getAllKeys: (done: Done) => done(null, [...values.keys()]),
  multiGet: (keys: string[], done: Done) =>
    done(
      null,
      keys.map((key) => [key, values.get(key) ?? null]),
    ),
  multiSet(pairs: [string, string][], done: Done) {
    if (disk.isFull) return done([{ message: FULL }]);
    for (const [key, value] of pairs) values.set(key, value);
    done(null);
  },
  multiRemove(keys: string[], done: Done) {
    if (disk.isFull) return done([{ message: FULL }]);
    for (const key of keys) values.delete(key);
    done(null);
  },
});

export const secureStoreModule = (disk: Disk, { secrets } = disk) => ({
  getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
  async setValueWithKeyAsync(value: string, key: string) {
    if (disk.isFull) throw new Error(FULL);
    secrets.set(key, value);
  },
  deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
});

export const databaseModule = ({ folder }: Disk) => ({
  ...createRequire(import.meta.url)('../../test/ExpoSQLite.js').default,
  defaultDatabaseDirectory: folder,
});
