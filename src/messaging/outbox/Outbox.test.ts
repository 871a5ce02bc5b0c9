import { settled } from '@test/fakeServer';
import { clock } from '@/services/clock';
import { Refusal, RequestError } from '@/services/network/RequestError';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import { currentSnackBar, dismissSnackBar } from '@/services/snackBar';
import { filesKey, LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import type { ChatMessage } from '../chatMessage';
import { type Chat, Outbox, type Prepare } from './Outbox';
import { OutboxRows } from './OutboxRows';
import { lookOfFile } from './sending';

type Posted = {
  name: string;
  signal: AbortSignal;
  answer(refusal?: string): Promise<unknown>;
  lose(): Promise<unknown>;
};

const own = (msgId: number, messageInfo: string, fields?: ChatMessage): ChatMessage => ({
  msgId,
  messageInfo,
  itemType: 'OUT',
  type: 'MESSAGE',
  ...fields,
});

let peers = 0;

/** An open chat whose newest message is 100. */
async function openChat(key = outboxKey(1, 'member', ++peers)) {
  await settled();
  const outbox = new Outbox(new OutboxRows(key));
  const posts: Posted[] = [];
  const server = {
    name: () => 'Asha',
    newestId: 100 as number | undefined,
    lookBack: jest.fn(async (): Promise<ChatMessage[]> => []),
  } satisfies Chat;
  const post = (name: string) => (signal: AbortSignal) =>
    new Promise<void>((resolve, reject) => {
      posts.push({
        name,
        signal,
        async answer(refusal) {
          if (refusal === undefined) resolve();
          else reject(new Refusal(refusal));
          await settled();
        },
        async lose() {
          reject(new RequestError('noAnswer', 'lost'));
          await settled();
        },
      });
    });
  await settled();
  return {
    outbox,
    posts,
    server,
    restart: () => openChat(key),
    shown: () => outbox.getState().sendings.map(({ body, name, state }) => `${state} ${body ?? name}`),
    stored: async () =>
      (await settled().then(() => LocalDatabase.getAllUnsentMessages(key)))?.map(({ body }) => body),
    async send(...texts: string[]) {
      for (const text of texts) void outbox.sendText(text, server, post(text));
      await settled();
      return posts.at(-1) as Posted;
    },
    async sendFile(name: string, version = 1, prepare: Prepare = async () => post(name)) {
      void outbox.send({ look: lookOfFile(name), version, name, prepare }, server);
      await settled();
      return posts.at(-1) as Posted;
    },
    async retry(place = 0) {
      const { id = 0, body = '' } = outbox.getState().sendings[place] ?? {};
      outbox.retry(id, server, post(body));
      await settled();
    },
  };
}

beforeAll(() => LocalDatabase.initDB());
beforeEach(() => {
  jest.useFakeTimers();
  // Nothing of the test before is on its way any more.
  raiseSessionNumber();
  dismissSnackBar();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a text is stored before it is posted, waits for the one before it, and stays until its copy comes', async () => {
  const chat = await openChat();
  const sending = chat.send(' Hello ', 'Again');
  expect([chat.shown(), chat.posts]).toEqual([['sending  Hello ', 'sending Again'], []]);
  await sending;
  expect([await chat.stored(), chat.posts.map(({ name }) => name)]).toEqual([
    [' Hello ', 'Again'],
    [' Hello '],
  ]);

  await chat.posts[0]?.answer();
  expect([chat.shown(), await chat.stored(), chat.posts.map(({ name }) => name)]).toEqual([
    ['accepted  Hello ', 'sending Again'],
    ['Again'],
    [' Hello ', 'Again'],
  ]);
  chat.outbox.reconcile([], clock.moment() - 1);
  expect(chat.shown()).toHaveLength(2);
  chat.outbox.reconcile([own(101, 'Reworded by the server')], clock.moment());
  expect(chat.shown()).toEqual(['sending Again']);
});

test.each([
  ['is refused', 'sending Two', (post: Posted) => post.answer('No')],
  ['is lost', 'sending Two', (post: Posted) => post.lose()],
])('when a text %s, the next one is "%s"', async (_, next, end) => {
  const chat = await openChat();
  await end(await chat.send('One', 'Two'));
  expect([chat.shown(), await chat.stored()]).toEqual([
    ['failed One', next],
    ['One', 'Two'],
  ]);
});

test('after two texts without an answer those that wait behind them are not tried one by one', async () => {
  const chat = await openChat();
  await chat.send('One', 'Two', 'Three', 'Four');
  await jest.advanceTimersByTimeAsync(40_000);
  expect(chat.shown()).toEqual(['failed One', 'failed Two', 'failed Three', 'failed Four']);
  expect(chat.posts.map(({ name }) => name)).toEqual(['One', 'Two']);
});

test('what fails for another reason leaves a try to all that waits behind it', async () => {
  const chat = await openChat();
  const breakOffLate = () => new Promise<never>((_, reject) => setTimeout(reject, 15_000));
  for (const name of ['a.jpg', 'b.jpg']) await chat.sendFile(name, 1, breakOffLate);
  await chat.sendFile('c.jpg');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(chat.shown()).toEqual(['failed a.jpg', 'failed b.jpg', 'sending c.jpg']);

  await chat.send('One', 'Two');
  await jest.advanceTimersByTimeAsync(40_000);
  await (await chat.send('Three', 'Four')).lose();
  expect(chat.shown().slice(-2)).toEqual(['failed Three', 'sending Four']);
});

test('a text without an answer holds up neither a file nor other texts, and is settled once it is seen', async () => {
  const chat = await openChat();
  await chat.send('One', 'Two');
  await chat.sendFile('a.jpg');
  expect(chat.posts.map(({ name }) => name)).toEqual(['One', 'a.jpg']);
  await jest.advanceTimersByTimeAsync(20_000);
  await chat.posts[2]?.answer();
  expect(chat.shown()).toEqual(['failed One', 'accepted Two', 'sending a.jpg']);
  expect([chat.server.lookBack.mock.calls.length, chat.posts[0]?.signal.aborted]).toEqual([0, false]);

  chat.outbox.reconcile([own(102, 'One'), own(101, 'Two')], 0);
  expect([chat.shown(), await chat.stored()]).toEqual([['sending a.jpg'], []]);
});

test('whoever has left the chat is told what failed, with the name', async () => {
  const chat = await openChat();
  const stopListening = chat.outbox.outcomes.listen(() => {});
  await (await chat.send('One')).lose();
  expect(currentSnackBar()).toBeUndefined();
  stopListening();
  await (await chat.send('Two')).answer('No');
  expect(currentSnackBar()?.text).toBe('Unable to send message to Asha');
  const firstFile = await chat.sendFile('a.jpg');
  await chat.sendFile('b.jpg');
  await firstFile.lose();
  await chat.posts.at(-1)?.lose();
  expect(currentSnackBar()?.text).toBe('Unable to send a.jpg, b.jpg to Asha');

  const sending = await chat.send('Three');
  dismissSnackBar();
  raiseSessionNumber();
  await sending.lose();
  expect(currentSnackBar()).toBeUndefined();
});

test('a refusal is kept with its reason over a restart, also that of a retry', async () => {
  const chat = await openChat();
  await (await chat.send('Hello')).answer('Not now');
  const second = await chat.restart();
  expect(second.outbox.getState().sendings).toMatchObject([
    { body: 'Hello', state: 'failed', refusal: 'Not now' },
  ]);
  await second.retry();
  await second.posts[0]?.answer('Never');
  expect((await chat.restart()).outbox.getState().sendings).toMatchObject([
    { state: 'failed', refusal: 'Never' },
  ]);
});

test('after 20 seconds a text has failed, and a later yes still counts', async () => {
  const chat = await openChat();
  const post = await chat.send('Hello');
  await jest.advanceTimersByTimeAsync(19_999);
  expect(chat.shown()).toEqual(['sending Hello']);
  await jest.advanceTimersByTimeAsync(1);
  expect(chat.shown()).toEqual(['failed Hello']);
  await post.answer();
  expect([chat.shown(), await chat.stored()]).toEqual([['accepted Hello'], []]);
});

test.each([
  ['its copy', own(101, 'a &amp; b<br>c'), []],
  ['the same words from before', own(100, 'a & b\nc'), ['a & b\nc']],
  ['the same words from the student', own(101, 'a & b\nc', { itemType: 'IN' }), ['a & b\nc']],
  ['other words', own(101, 'a & b'), ['a & b\nc']],
])('killed in the middle of a send, the next start finds %s', async (_, listed, left) => {
  const chat = await openChat();
  await chat.send('a & b\nc');
  const restarted = await chat.restart();
  restarted.outbox.reconcile([listed], 0);
  expect(await restarted.stored()).toEqual(left);
});

test('before any page has come, a text waits to learn what is older than it', async () => {
  const chat = await openChat();
  const yesterdays = own(7, 'ok');
  chat.server.newestId = undefined;
  chat.server.lookBack.mockRejectedValueOnce(new Error('offline')).mockResolvedValue([yesterdays]);
  await chat.send('ok');
  chat.outbox.reconcile([yesterdays], 0);
  expect([chat.shown(), chat.posts]).toEqual([['failed ok'], []]);
  await chat.retry();
  await chat.posts[0]?.lose();

  const restarted = await chat.restart();
  restarted.server.lookBack.mockResolvedValue([own(8, 'ok'), yesterdays]);
  await restarted.retry();
  expect([restarted.shown(), chat.posts.length, restarted.posts]).toEqual([['accepted ok'], 1, []]);
});

test('a retry posts only when the server is seen not to have the text, and calls off the stuck request', async () => {
  const chat = await openChat();
  const stuck = await chat.send('Hello');
  await jest.advanceTimersByTimeAsync(20_000);

  chat.server.lookBack.mockRejectedValueOnce(new Error('offline'));
  await chat.retry();
  expect([chat.shown(), chat.posts.length, stuck.signal.aborted]).toEqual([['failed Hello'], 1, true]);

  await chat.retry();
  await stuck.lose();
  expect([chat.shown(), chat.posts.length]).toEqual([['sending Hello'], 2]);
  await chat.posts[1]?.lose();

  chat.server.lookBack.mockResolvedValueOnce([own(101, 'Hello')]);
  await chat.retry();
  expect([chat.shown(), chat.posts.length, await chat.stored()]).toEqual([['accepted Hello'], 2, []]);
});

test.each([
  ['has not arrived', [], 'failed ok'],
  ['has arrived', [own(101, 'ok')], 'accepted ok'],
])('a text that %s does not take the copy of a later one with the same words', async (_, listed, first) => {
  const chat = await openChat();
  await (await chat.send('ok')).lose();
  chat.server.lookBack.mockResolvedValueOnce(listed);
  await (await chat.send('ok')).answer();
  expect([chat.shown(), chat.posts.length]).toEqual([[first, 'accepted ok'], 2]);

  const left = first === 'failed ok' ? [first] : [];
  for (const { outbox, shown } of [chat, await chat.restart()]) {
    outbox.reconcile([own(102, 'ok'), ...listed], 0);
    expect(shown()).toEqual(left);
  }
});

test('a lost text does not take the copy of an earlier one with the same words, however much the student has written since', async () => {
  const chat = await openChat();
  await (await chat.send('ok')).answer();
  const newest = own(102, 'Thanks', { itemType: 'IN' });
  chat.outbox.reconcile([newest], clock.moment());
  // The screen that sends this one was left before, and knows neither of them.
  await (await chat.send('ok')).lose();
  chat.server.lookBack.mockResolvedValue([newest, own(101, 'ok')]);
  await chat.retry();
  expect([chat.shown(), chat.posts.length]).toEqual([['sending ok'], 3]);
});

test('an old look at the server, which answers late, says nothing of a newer try', async () => {
  const chat = await openChat();
  await (await chat.send('ok')).lose();
  let answerLate = (_: ChatMessage[]) => {};
  chat.server.lookBack.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  await chat.retry();
  await jest.advanceTimersByTimeAsync(20_000);
  await chat.retry();
  answerLate([]);
  await settled();
  expect([chat.posts.length, chat.outbox.getState().sendings[0]?.afterMessageId]).toEqual([2, 0]);
});

test('a file may take any time to leave, and sent again after a failure it is the same file', async () => {
  const chat = await openChat();
  const name = '5" é: 1.jpg';
  const post = await chat.sendFile(name);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(chat.shown()).toEqual([`sending ${name}`]);
  await post.lose();
  expect(chat.shown()).toEqual([`failed ${name}`]);

  const copy = own(101, '', {
    type: 'ATTACHMENT',
    attachmentDetails: '{"contentName":"5%22_é__1.jpg"}',
  });
  chat.server.lookBack.mockResolvedValue([copy]);
  await chat.sendFile(name, 2);
  expect([chat.shown(), chat.posts.length]).toEqual([[`accepted ${name}`, `sending ${name}`], 2]);
});

test('files on their way when the app closes are called unsent by its next start, which knows them again', async () => {
  const chat = await openChat();
  await chat.sendFile('a.jpg');
  await chat.sendFile('b.jpg');
  await chat.send('Hello');
  await LocalDatabase.saveLastMessageSent({ memberId: filesKey(outboxKey(1, 'member', peers)), body: '{' });
  const restarted = await chat.restart();
  expect(restarted.shown()).toEqual(['failed Hello', 'failed a.jpg', 'failed b.jpg']);
  const copy = own(101, '', { type: 'ATTACHMENT', attachmentDetails: '{"contentName":"a.jpg"}' });
  restarted.server.lookBack.mockResolvedValue([copy]);
  await restarted.sendFile('a.jpg');
  expect([restarted.shown(), restarted.posts]).toEqual([
    ['failed Hello', 'failed b.jpg', 'accepted a.jpg'],
    [],
  ]);
  restarted.outbox.forgetNotSent();
  expect((await restarted.restart()).shown()).toEqual(['failed Hello']);
});

test('a session that ends with files on their way tells so, and names nobody', async () => {
  const chat = await openChat();
  const post = await chat.sendFile('a.jpg');
  await chat.sendFile('b.jpg');
  raiseSessionNumber();
  const told = 'Files that were still being sent may not have arrived.';
  expect(currentSnackBar()?.text).toBe(told);
  await post.lose();
  expect(currentSnackBar()?.text).toBe(told);
  dismissSnackBar();
  raiseSessionNumber();
  expect(currentSnackBar()).toBeUndefined();
});

test("another phone's file of the same name passes neither for one on its way nor for one whose upload failed", async () => {
  const chat = await openChat();
  const others = own(101, '', { type: 'ATTACHMENT', attachmentDetails: '{"contentName":"a.jpg"}' });
  const post = await chat.sendFile('a.jpg');
  chat.outbox.reconcile([others], 0);
  expect([chat.shown(), post.signal.aborted]).toEqual([['sending a.jpg'], false]);
  await post.answer();
  expect(chat.shown()).toEqual(['accepted a.jpg']);

  chat.server.lookBack.mockResolvedValue([others]);
  await chat.sendFile('a.jpg', 2, () => Promise.reject(new RequestError('noAnswer', 'lost')));
  chat.outbox.reconcile([others], 0);
  expect(chat.shown()).toEqual(['failed a.jpg']);
});

test("a text is never posted in the next account's name, and waits for its own", async () => {
  const chat = await openChat();
  const sending = chat.send('Hello');
  raiseSessionNumber();
  await sending;
  expect([await chat.stored(), chat.posts]).toEqual([['Hello'], []]);
});

test.each([
  ['fails', async () => undefined],
  ['hangs', () => new Promise<undefined>(() => {})],
])('a text is sent although the database %s', async (_, save) => {
  const chat = await openChat();
  jest.spyOn(LocalDatabase, 'saveLastMessageSent').mockImplementation(save);
  await chat.send('Hello');
  await jest.advanceTimersByTimeAsync(1500);
  expect(chat.posts).toHaveLength(1);
});
