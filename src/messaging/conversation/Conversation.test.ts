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
    push: () => conversation.receive({ kind: 'message', message: message(++server.count) }),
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
  push();
  expect(conversation.receive({ kind: 'message', message: message(41) })).toBe(false);
  await conversation.loadOlder();
  expect(ids()).toEqual(downFrom(41, 21));

  server.count += 25;
  for (let page = 0; page < 3; page++) await conversation.loadOlder();
  expect(ids()).toEqual(downFrom(41, 26));
});

test('a slow first page undoes no live event that overtook it', async () => {
  const { conversation, ids, push, holdNextPage } = await open(3);
  const release = holdNextPage();
  const loading = conversation.reload();
  push();
  conversation.receive({ kind: 'read' });
  release();
  await loading;
  expect(ids()).toEqual([4, 3, 2, 1]);
  expect(conversation.getState().messages[2]).toMatchObject({ isRead: true });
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
  const readsAfter = (act: () => unknown) => {
    act();
    return markRead.mock.calls.length;
  };
  const hear = (msgId: number) => () => conversation.receive({ kind: 'message', message: message(msgId) });
  await conversation.catchUp();
  expect([
    readsAfter(hear(2)),
    readsAfter(() => conversation.setSeen(true)),
    readsAfter(hear(3)),
    readsAfter(() => conversation.setSeen(false)),
    readsAfter(() => conversation.setSeen(true)),
  ]).toEqual([0, 1, 2, 2, 2]);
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
