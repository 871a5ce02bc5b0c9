import { type Database, openDatabase } from '@/platform/storage/database';
import { clock } from '../clock';
import { logFailure, logInfo } from '../log';

/** Made by `outboxKey` and `filesKey` alone, so that a bare member or batch id cannot be passed for it. */
export type OutboxKey = `${string}:${Peer}:${string}`;
type Peer = 'member' | 'batch' | 'enquiry' | 'attendee';

/** `id` is the time of queueing in milliseconds. */
type UnsentMessage = { memberId: OutboxKey; body: string; id: number };

/** What is known of the attempts to send an unsent message, which has the same `id`. */
type SendingNote = {
  id: number;
  afterMessageId: number | null;
  refusal: string | null;
};

/** The outbox outlives a sign-out, and a batch can have the same id as a member. */
export function outboxKey(ownMemberId: string | number, kind: Peer, peerId: string | number): OutboxKey {
  return `${ownMemberId}:${kind}:${peerId}`;
}

/** For the files and recordings of the same chat, whose `body` is a record in JSON. */
export const filesKey = (chat: OutboxKey): OutboxKey => `${chat}:files`;

/**
 * The chat's outbox, and the map from class sessions to events of the phone's calendar. No
 * operation rejects: when the database fails, it logs that and yields nothing.
 */
export const LocalDatabase = {
  async initDB() {
    await LocalDatabase.checkDBisAlive();
  },

  checkDBisAlive: async () => (await withDatabase(async () => true)) ?? false,

  saveLastMessageSent: ({ memberId, body }: Omit<UnsentMessage, 'id'>) =>
    withDatabase(async (database): Promise<UnsentMessage> => {
      lastMessageId = Math.max(clock.now(), lastMessageId + 1);
      const id = lastMessageId;
      await database.runAsync('INSERT INTO Unsent_Messages VALUES (?, ?, ?)', memberId, body, id);
      return { memberId, body, id };
    }),

  deleteLastMessageSent: (id: number) => change('DELETE FROM Unsent_Messages WHERE id = ?', id),

  saveSendingNote: ({ id, afterMessageId, refusal }: SendingNote) =>
    change('INSERT OR REPLACE INTO Sending_Notes VALUES (?, ?, ?)', id, afterMessageId, refusal),

  getSendingNotes: (memberId: OutboxKey) =>
    withDatabase((database) =>
      database.getAllAsync<SendingNote>(
        'SELECT Sending_Notes.* FROM Sending_Notes JOIN Unsent_Messages USING (id) WHERE memberId = ?',
        memberId,
      ),
    ),

  /** Oldest first. */
  getAllUnsentMessages: (memberId: OutboxKey) =>
    withDatabase((database) =>
      database.getAllAsync<UnsentMessage>(
        'SELECT * FROM Unsent_Messages WHERE memberId = ? ORDER BY id',
        memberId,
      ),
    ),

  /** A session keeps the event that it has: `deleteEvent` comes first to replace it. */
  saveEventMap: ({ sessionId, eventId }: { sessionId: string; eventId: string }) =>
    change('INSERT OR IGNORE INTO Calendar_Events VALUES (?, ?)', sessionId, eventId),

  deleteEvent: (sessionId: string) => change('DELETE FROM Calendar_Events WHERE sessionId = ?', sessionId),

  getEventMaps: () =>
    withDatabase((database) =>
      database.getAllAsync<{ sessionId: string; eventId: string }>('SELECT * FROM Calendar_Events'),
    ),
};

const FILE_NAME = 'brivolo_provider.db';
/**
 * Without a write-ahead log every write waits for the disk several times, and a text can be lost with the
 * app for that long. In a browser the log works only with the exclusive lock.
 */
const QUICK_WRITES =
  'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;';
const TABLES = `
  CREATE TABLE IF NOT EXISTS Calendar_Events (sessionId TEXT PRIMARY KEY NOT NULL, eventId TEXT);
  CREATE TABLE IF NOT EXISTS Sending_Notes (id INTEGER PRIMARY KEY NOT NULL, afterMessageId INTEGER, refusal TEXT);
  CREATE TABLE IF NOT EXISTS Unsent_Messages (memberId TEXT NOT NULL, body TEXT, id INTEGER PRIMARY KEY NOT NULL);
  CREATE TRIGGER IF NOT EXISTS Message_Is_Settled AFTER DELETE ON Unsent_Messages
    BEGIN DELETE FROM Sending_Notes WHERE id = OLD.id; END;`;

let opening: Promise<Database> | undefined;
let lastMessageId = 0;

async function change(statement: string, ...values: (string | number | null)[]) {
  await withDatabase((database) => database.runAsync(statement, values));
}

async function withDatabase<Result>(work: (database: Database) => Promise<Result>) {
  try {
    opening ??= open().catch((error) => {
      opening = undefined;
      throw error;
    });
    return await work(await opening);
  } catch (error) {
    logFailure('SQL Error', error);
    return undefined;
  }
}

async function open() {
  const database = await openDatabase(FILE_NAME);
  await database.execAsync(QUICK_WRITES + TABLES);
  // The phone's clock may have been set back since these were queued.
  const newest = await database.getFirstAsync<{ id: number | null }>(
    'SELECT MAX(id) AS id FROM Unsent_Messages',
  );
  lastMessageId = newest?.id ?? 0;
  logInfo('Database OPENED');
  return database;
}
