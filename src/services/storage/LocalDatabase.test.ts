import type { Database } from '@/platform/storage/database';
import { outboxKey } from './LocalDatabase';

const chat = outboxKey(1, 'member', 7);

/** Loads the service anew, as a start of the app does. The file, where one is given, is an earlier run's. */
async function startApp(file?: Database) {
  jest.resetModules();
  const platform: typeof import('@/platform/storage/database') = require('@/platform/storage/database');
  const database = file ?? (await platform.openDatabase(':memory:'));
  const open = jest.fn(async () => database);
  jest.doMock('@/platform/storage/database', () => ({ ...platform, openDatabase: open }));
  const { LocalDatabase }: typeof import('./LocalDatabase') = require('./LocalDatabase');
  return { LocalDatabase, database, open };
}

beforeEach(() => jest.spyOn(console, 'debug').mockImplementation());
afterEach(() => {
  jest.dontMock('@/platform/storage/database');
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('messages of one millisecond, queued before the start-up open, are all kept in their order', async () => {
  const { LocalDatabase, open } = await startApp();
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  const bodies = ['first', "'); DROP TABLE Unsent_Messages; --", 'नमस्ते 🙂'];

  const saved = await Promise.all(
    bodies.map((body) => LocalDatabase.saveLastMessageSent({ memberId: chat, body })),
  );
  await LocalDatabase.initDB();

  expect(saved).toEqual(
    bodies.map((body, index) => ({ memberId: chat, body, id: 1_700_000_000_000 + index })),
  );
  expect(await LocalDatabase.getAllUnsentMessages(chat)).toEqual(saved);
  expect(open).toHaveBeenCalledTimes(1);
});

test('no id comes twice, neither after a deletion nor after a restart with the clock set back', async () => {
  const first = await startApp();
  const now = jest.spyOn(Date, 'now').mockReturnValue(5000);
  await first.LocalDatabase.saveLastMessageSent({ memberId: chat, body: 'sent' });
  await first.LocalDatabase.deleteLastMessageSent(5000);
  await first.LocalDatabase.saveLastMessageSent({ memberId: chat, body: 'failed' });

  now.mockReturnValue(10);
  const { LocalDatabase } = await startApp(first.database);
  await LocalDatabase.saveLastMessageSent({ memberId: chat, body: 'later' });

  expect(await LocalDatabase.getAllUnsentMessages(chat)).toMatchObject([
    { body: 'failed', id: 5001 },
    { body: 'later', id: 5002 },
  ]);
});

test('a message shows neither in a batch of the same id nor to the next account', async () => {
  const { LocalDatabase } = await startApp();
  await LocalDatabase.saveLastMessageSent({ memberId: chat, body: 'private' });

  expect(await LocalDatabase.getAllUnsentMessages(outboxKey(1, 'batch', 7))).toEqual([]);
  expect(await LocalDatabase.getAllUnsentMessages(outboxKey(2, 'member', 7))).toEqual([]);
});

test('a session keeps its calendar event until that is deleted', async () => {
  const { LocalDatabase } = await startApp();
  await LocalDatabase.saveEventMap({ sessionId: '12', eventId: '0034' });
  await LocalDatabase.saveEventMap({ sessionId: '12', eventId: 'other' });
  expect(await LocalDatabase.getEventMaps()).toEqual([{ sessionId: '12', eventId: '0034' }]);

  await LocalDatabase.deleteEvent('12');
  expect(await LocalDatabase.getEventMaps()).toEqual([]);
});

test('a failed open or statement yields nothing, and the next operation tries again', async () => {
  const { LocalDatabase, open, database } = await startApp();
  const save = () => LocalDatabase.saveLastMessageSent({ memberId: chat, body: 'hello' });

  open.mockRejectedValueOnce(new Error('locked'));
  expect(await save()).toBeUndefined();
  jest.spyOn(database, 'runAsync').mockRejectedValueOnce(new Error('disk full'));
  expect(await save()).toBeUndefined();
  expect(await save()).toMatchObject({ body: 'hello' });
});
