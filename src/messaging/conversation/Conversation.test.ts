import { type ConversationReply, readConversation } from '../api';
import type { ChatMessage } from '../chatMessage';
import { Conversation } from './Conversation';
import { conversationRows } from './conversationRows';

const message = (msgId: number, fields?: ChatMessage): ChatMessage => ({
  msgId,
  itemType: 'IN',
  type: 'MESSAGE',
  ...fields,
});
const pageOf = (ids: number[]) => readConversation({ messageData: ids.map((id) => message(id)) }) ?? {};
const downFrom = (newest: number, count: number) => Array.from({ length: count }, (_, step) => newest - step);

/** A conversation with a server that holds messages 1 to `count`. A page is made as it is asked for. */
async function open(count: number) {
  const server = { count, offsets: [] as number[], gate: undefined as Promise<unknown> | undefined };
  const conversation = new Conversation({
    markRead: async () => {},
    async loadPage(offset): Promise<ConversationReply> {
      server.offsets.push(offset);
      const ids = downFrom(server.count - offset, 10).filter((id) => id > 0);
      const { gate } = server;
      server.gate = undefined;
      await gate;
      return pageOf(ids.reverse());
    },
  });
  await conversation.reload();
  return {
    conversation,
    server,
    ids: () => conversation.getState().messages.map(({ msgId }) => msgId),
    push() {
      server.count++;
      jest.advanceTimersByTime(1);
      conversation.receive({ kind: 'news' });
    },
    holdNextPage() {
      let release = () => {};
      server.gate = new Promise<void>((resolve) => {
        release = resolve;
      });
      return release;
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('one older page at a time; a full page and then an empty one end the paging', async () => {
  const { conversation, server } = await open(10);
  await Promise.all([conversation.loadOlder(), conversation.loadOlder()]);
  await conversation.loadOlder();
  expect([server.offsets, conversation.getState().older]).toEqual([[0, 10], 'ended']);
});

test('messages that arrive between pages, heard or not, are neither doubled nor put among the old', async () => {
  const { conversation, server, ids, push } = await open(40);
  for (let frame = 0; frame < 5; frame++) conversation.receive({ kind: 'news' });
  push();
  await conversation.loadOlder();
  expect(ids()).toEqual(downFrom(41, 20));

  server.count += 25;
  for (let page = 0; page < 3; page++) await conversation.loadOlder();
  expect(ids()).toEqual(downFrom(41, 25));
});

test('what is told while a first page travels is not undone by it, and asked for as soon as it has come', async () => {
  const { conversation, server, ids, push, holdNextPage } = await open(3);
  const release = holdNextPage();
  const loading = conversation.reload();
  push();
  push();
  conversation.receive({ kind: 'read' });
  release();
  await loading;
  expect(conversation.getState().messages[2]).toMatchObject({ isRead: true });
  await jest.advanceTimersByTimeAsync(0);
  expect([ids(), server.offsets]).toEqual([
    [5, 4, 3, 2, 1],
    [0, 0, 0],
  ]);
});

test('messages that keep coming hold up no older page', async () => {
  const { conversation, ids, push, holdNextPage } = await open(50);
  const release = holdNextPage();
  const older = conversation.loadOlder();
  for (let turn = 0; turn < 3; turn++) {
    push();
    await jest.advanceTimersByTimeAsync(0);
  }
  release();
  await older;
  expect(ids()).toEqual(downFrom(53, 23));
});

test.each([
  ['a catch-up after 3 missed messages keeps the older pages', 'catchUp', 3, downFrom(53, 23)],
  ['a catch-up after 15 leaves no gap', 'catchUp', 15, downFrom(65, 10)],
  ['a reload drops them', 'reload', 0, downFrom(50, 10)],
] as const)('%s', async (_, load, missed, expected) => {
  const { conversation, server, ids } = await open(50);
  await conversation.loadOlder();
  server.count += missed;
  await conversation[load]();
  expect(ids()).toEqual(expected);
  await conversation.loadOlder();
  expect(ids()).toEqual(downFrom(server.count, expected.length + 10));
});

test('an older page that a reload has overtaken is dropped', async () => {
  const { conversation, ids, holdNextPage } = await open(50);
  await conversation.loadOlder();
  const release = holdNextPage();
  const older = conversation.loadOlder();
  await conversation.reload();
  release();
  await older;
  expect([ids(), conversation.getState().older]).toEqual([downFrom(50, 10), 'idle']);
});

test('a gap is made up for until a page has come, and no longer', async () => {
  const { conversation, server, ids } = await open(2);
  jest.advanceTimersByTime(100);
  server.count = 3;
  server.gate = Promise.reject(new Error('offline'));
  conversation.receive({ kind: 'news' });
  for (let tick = 0; tick < 3; tick++) {
    conversation.catchUpIfBehind();
    await jest.advanceTimersByTimeAsync(5000);
  }
  expect([ids(), server.offsets]).toEqual([
    [3, 2, 1],
    [0, 0, 0],
  ]);
});

test('what comes while the chat is not seen is read once it is', async () => {
  const markRead = jest.fn(async () => {});
  const conversation = new Conversation({ markRead, loadPage: async () => pageOf([1]) });
  const reads: number[] = [];
  for (const act of [
    () => conversation.open(),
    () => conversation.setSeen(true),
    () => conversation.receive({ kind: 'news' }),
    () => conversation.setSeen(false),
    () => conversation.receive({ kind: 'news' }),
    () => conversation.setSeen(true),
  ]) {
    act();
    await jest.advanceTimersByTimeAsync(1);
    reads.push(markRead.mock.calls.length);
  }
  expect(reads).toEqual([0, 1, 2, 2, 2, 3]);
});

test('looking back reads as many pages as the wanted messages fill', async () => {
  const { conversation } = await open(100);
  expect(await conversation.lookBack(({ msgId = 0 }) => msgId > 75)).toHaveLength(30);
});

test('a reply with nothing in it is not an empty conversation', async () => {
  const replies: ConversationReply[] = [pageOf([1])];
  const conversation = new Conversation({
    markRead: async () => {},
    loadPage: async () => replies.pop() ?? {},
  });
  await conversation.reload();
  await conversation.catchUp();
  expect(conversation.getState().messages).toHaveLength(1);
  await expect(conversation.lookBack(() => true)).rejects.toThrow();
});

test('each day gets one chip, but not an unreadable date, a hidden message or a day that may be incomplete', () => {
  const messages = [
    message(1, { createdDateForApp: '2027-01-29 10:00:00', status: 'PENDING' }),
    message(2, { createdDateForApp: '2027-01-30 23:59:00' }),
    message(3, { createdDateForApp: '2027-01-31 00:01:00' }),
    message(4, { createdDateForApp: 'soon' }),
    message(5, { createdDateForApp: '2027-01-31 09:00:00' }),
  ];
  const drawn = (isWhole: boolean) =>
    conversationRows(messages, isWhole, new Date(2027, 0, 31, 12).getTime()).map(
      (row) => row.message?.msgId ?? row.day,
    );
  expect(drawn(true)).toEqual(['30 Jan 2027', 2, 'Today', 3, 4, 5]);
  expect(drawn(false)).toEqual([2, 'Today', 3, 4, 5]);
});
