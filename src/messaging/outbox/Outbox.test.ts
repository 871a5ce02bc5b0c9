import { settled } from '@test/fakeServer';
import { formatDate } from '@/services/dates/DateUtils';
import type { ServerReply } from '@/services/network/readReply';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import { LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import { type ChatMessage, CREATED_PATTERN } from '../chatMessage';
import { type Courier, Outbox } from './Outbox';

type Post = {
  body: string;
  signal: AbortSignal;
  answer(reply: ServerReply): Promise<unknown>;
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
  const outbox = new Outbox(key);
  const posts: Post[] = [];
  const courier = {
    newestId: jest.fn<number | undefined, []>(() => 100),
    lookBack: jest.fn(async (): Promise<ChatMessage[]> => []),
    post: (body, signal) =>
      new Promise((resolve, reject) => {
        const answer = (reply: ServerReply) => Promise.resolve(reply).then(resolve).then(settled);
        const lose = () => Promise.resolve(new Error('lost')).then(reject).then(settled);
        posts.push({ body, signal, answer, lose });
      }),
  } satisfies Courier;
  const leave = outbox.onOutcome(() => {});
  await settled();
  return {
    key,
    outbox,
    posts,
    courier,
    leave,
    restart: () => openChat(key),
    texts: () => outbox.getState().texts.map(({ body, state }) => `${state} ${body}`),
    stored: async () =>
      (await settled().then(() => LocalDatabase.getAllUnsentMessages(key)))?.map(({ body }) => body),
    async send(text: string) {
      outbox.setDraft(text);
      outbox.send(courier);
      await settled();
      return posts.at(-1) as Post;
    },
    async retry() {
      outbox.retry(outbox.getState().texts[0]?.id ?? 0, courier);
      await settled();
    },
  };
}

beforeAll(() => LocalDatabase.initDB());
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a text is stored before it is posted, once however often send is pressed, and stays until its copy comes', async () => {
  const chat = await openChat();
  chat.outbox.setDraft(' Hello ');
  chat.outbox.send(chat.courier);
  chat.outbox.send(chat.courier);
  expect([chat.texts(), chat.posts]).toEqual([['sending  Hello '], []]);
  expect(await chat.stored()).toEqual([' Hello ']);
  expect(chat.posts.map(({ body }) => body)).toEqual([' Hello ']);

  await chat.posts[0]?.answer({ status: true });
  expect([chat.texts(), chat.outbox.getState().draft, await chat.stored()]).toEqual([
    ['accepted  Hello '],
    '',
    [],
  ]);
  chat.outbox.reconcile([], Date.now() - 1);
  expect(chat.texts()).toHaveLength(1);
  chat.outbox.reconcile([own(101, 'Reworded by the server')], Date.now());
  expect(chat.texts()).toEqual([]);
});

test.each([
  ['is taken', (post: Post) => post.answer({ success: true }), 'accepted', []],
  ['is lost', (post: Post) => post.lose(), 'failed', ['First']],
  ['is refused', (post: Post) => post.answer({ success: false }), 'failed', ['First']],
])('what is typed during a send that %s stays, and so does the text', async (_, end, state, stored) => {
  const chat = await openChat();
  const post = await chat.send('First');
  chat.outbox.setDraft('Second');
  await end(post);
  expect([chat.outbox.getState().draft, chat.texts(), await chat.stored()]).toEqual([
    'Second',
    [`${state} First`],
    stored,
  ]);
});

test.each([
  [{ errorsMessages: ['One', 'Two'], errorMessage: 'Unused' }, ['One', 'Two']],
  [{ errorsMessages: [], errorMessage: '<b>No</b>' }, ['<b>No</b>']],
  [{}, ['Oops! Something went wrong. Please try again.']],
])('a refusal %j leaves the text in the input alone', async (reply, refusals) => {
  const chat = await openChat();
  await (await chat.send('Hello')).answer(reply);
  expect([chat.outbox.getState(), await chat.stored()]).toEqual([
    { draft: 'Hello', texts: [], refusals },
    [],
  ]);
});

test('a refusal that comes after the chat was left, or to a retry, is kept with its reason over a restart', async () => {
  const chat = await openChat();
  const post = await chat.send('Hello');
  chat.leave();
  await post.answer({ errorMessage: 'Not now' });
  const second = await chat.restart();
  expect(second.outbox.getState().texts).toMatchObject([
    { body: 'Hello', state: 'failed', refusal: 'Not now' },
  ]);

  await second.retry();
  await second.posts[0]?.answer({ errorMessage: 'Never' });
  expect((await chat.restart()).outbox.getState().texts).toMatchObject([
    { state: 'failed', refusal: 'Never' },
  ]);
});

test('after 20 seconds a text has failed, and a later yes still counts', async () => {
  const chat = await openChat();
  const post = await chat.send('Hello');
  jest.advanceTimersByTime(19_999);
  expect(chat.texts()).toEqual(['sending Hello']);
  jest.advanceTimersByTime(1);
  expect([chat.texts(), chat.outbox.getState().draft]).toEqual([['failed Hello'], '']);

  chat.outbox.setDraft('Hello');
  await post.answer({ success: true });
  expect([chat.texts(), chat.outbox.getState().draft, await chat.stored()]).toEqual([
    ['accepted Hello'],
    'Hello',
    [],
  ]);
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
  restarted.outbox.reconcile([listed], Date.now());
  expect(await restarted.stored()).toEqual(left);
});

test('before any page has come, a text waits to learn what is older, and no clock is asked', async () => {
  const chat = await openChat();
  const yesterdays = own(7, 'ok');
  chat.courier.newestId.mockReturnValue(undefined);
  chat.courier.lookBack.mockRejectedValueOnce(new Error('offline')).mockResolvedValue([yesterdays]);
  await chat.send('ok');
  chat.outbox.reconcile([yesterdays], 0);
  expect([chat.texts(), chat.posts]).toEqual([['failed ok'], []]);
  await chat.retry();
  await chat.posts[0]?.lose();

  const restarted = await chat.restart();
  const createdDateForApp = formatDate(Date.now() - 19_800_000, CREATED_PATTERN);
  restarted.courier.lookBack.mockResolvedValue([own(8, 'ok', { createdDateForApp }), yesterdays]);
  await restarted.retry();
  expect([restarted.texts(), chat.posts.length, restarted.posts]).toEqual([['accepted ok'], 1, []]);
});

test('a failed text outlasts the same words sent before the database has opened', async () => {
  const chat = await openChat();
  await (await chat.send('Ok')).lose();
  const rows = await LocalDatabase.getAllUnsentMessages(chat.key);
  const opening = new Promise<typeof rows>((resolve) => setTimeout(resolve, 5000, rows));
  jest.spyOn(LocalDatabase, 'getAllUnsentMessages').mockReturnValueOnce(opening);
  const second = await chat.restart();
  await second.send('Ok');
  await jest.advanceTimersByTimeAsync(1500);
  await second.posts[0]?.answer({ success: true });
  second.outbox.reconcile([own(101, 'Ok')], Date.now());
  await jest.advanceTimersByTimeAsync(5000);

  for (const { outbox, texts } of [second, await settled().then(chat.restart)]) {
    outbox.reconcile([own(101, 'Ok')], Date.now());
    expect(texts()).toEqual(['failed Ok']);
  }
});

test('one copy settles one of two texts with the same words, also over a restart', async () => {
  const chat = await openChat();
  await (await chat.send('ok')).answer({ success: true });
  await (await chat.send('ok')).lose();
  const restarted = await chat.restart();
  const copy = own(101, 'ok', { createdDateForApp: formatDate(Date.now(), CREATED_PATTERN) });
  for (const { outbox, texts } of [restarted, chat, chat]) {
    outbox.reconcile([copy], Date.now());
    expect(texts()).toEqual(['failed ok']);
  }
});

test('a failed text does not take the copy of a later one with the same words after a restart', async () => {
  const chat = await openChat();
  await (await chat.send('ok')).lose();
  await (await chat.send('ok')).answer({ success: true });
  const restarted = await chat.restart();
  restarted.outbox.reconcile([own(101, 'ok')], Date.now());
  expect(restarted.texts()).toEqual(['failed ok']);
});

test("a twin's copy that is seen first does not hide a text's own, earlier copy from its retry", async () => {
  const chat = await openChat();
  await (await chat.send('ok')).lose();
  await chat.send('ok');
  chat.outbox.reconcile([own(102, 'ok')], 0);
  const restarted = await settled().then(chat.restart);
  restarted.outbox.reconcile([own(102, 'ok')], 0);
  expect(restarted.texts()).toEqual(['failed ok']);
  restarted.courier.lookBack.mockResolvedValueOnce([own(102, 'ok'), own(101, 'ok')]);
  await restarted.retry();
  expect([restarted.texts(), restarted.posts]).toEqual([['accepted ok'], []]);
});

test('what was typed and not sent goes with the chat', async () => {
  const chat = await openChat();
  chat.outbox.setDraft('Hel');
  chat.leave();
  expect(chat.outbox.getState().draft).toBe('');
});

test('a retry posts only when the server is seen not to have the text, and calls off the stuck request', async () => {
  const chat = await openChat();
  const stuck = await chat.send('Hello');
  jest.advanceTimersByTime(20_000);

  chat.courier.lookBack.mockRejectedValueOnce(new Error('offline'));
  await chat.retry();
  expect([chat.texts(), chat.posts.length, stuck.signal.aborted]).toEqual([['failed Hello'], 1, true]);

  await chat.retry();
  await stuck.lose();
  expect([chat.texts(), chat.posts.length]).toEqual([['sending Hello'], 2]);
  await chat.posts[1]?.lose();

  chat.courier.lookBack.mockResolvedValueOnce([own(101, 'Hello')]);
  await chat.retry();
  expect([chat.texts(), chat.posts.length, await chat.stored()]).toEqual([['accepted Hello'], 2, []]);
});

test("a text is never posted in the next account's name, and waits for its own", async () => {
  const chat = await openChat();
  chat.outbox.setDraft('Hello');
  chat.outbox.send(chat.courier);
  raiseSessionNumber();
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
