import assert from 'node:assert/strict';
import { test } from 'node:test';
import { chat } from '../../features/chat';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

async function firstThread(name: string) {
  const [thread] = (await (await member(name)).ask('GET_ENQUIRY_MESSAGES', { body: {} })).messageList;
  return thread;
}

test('a member may listen and speak only in their own conversations, and only as themselves', async () => {
  const [own, other] = [
    (await firstThread('tutor')).seekerMemberId,
    (await firstThread('partner')).seekerMemberId,
  ];
  const world = doors().state();
  const tutor = { world, account: world.accounts.named('tutor') };
  const pairs = [
    `1001-${own}`,
    `${own}-1001`,
    `1002-${other}`,
    `${other}-1002`,
    `1002-${own}`,
    `${other}-1001`,
  ];
  const mayListen = (pair: string) => chat.socket?.maySubscribe(tutor, `/topic/socketChat/user${pair}`);
  const maySpeak = (pair: string) => chat.socket?.receive(tutor, `/app2/socketChat/user${pair}`, '{}');
  assert.deepEqual(pairs.filter(mayListen), [`1001-${own}`]);
  assert.deepEqual(pairs.filter(maySpeak), [`${own}-1001`]);
});

test("another member's messages cannot be read, added to or deleted", async () => {
  const { seekerMemberId } = await firstThread('tutor');
  const query = { seekerMemberId };
  const { latestMessageId } = await (await member('tutor')).ask('GET_TUTOR_MESSAGES', { query });
  const partner = await member('partner');
  assert.equal((await partner.send('GET_TUTOR_MESSAGES', { query })).status, 404);
  const replies = [
    await partner.ask('STUDENT_SEND_MESSAGE_REQUEST', { body: { seekerMemberId, message: 'Hello' } }),
    await partner.ask('DELETE_MESSAGE_CONTENT', { query: { id: latestMessageId } }),
    await partner.ask('BLOCK_USER', { query: { toMemberId: seekerMemberId, type: 'BLOCK' } }),
  ];
  assert.deepEqual(
    replies.map(({ success }) => success),
    [false, false, false],
  );
});

test("the dashboard's unread count follows what is written and read", async () => {
  const tutor = await member('tutor');
  const unread = async () => (await tutor.ask('GET_DASHBOARD_TAB_INFO')).unreadMessageCount;
  const { seekerMemberId, unreadMessageCount } = await firstThread('tutor');
  const before = await unread();
  await doors().door(`POST /dev/chats/${seekerMemberId}/write`, { messageInfo: 'Hello' });
  assert.equal(await unread(), before + 1);
  await tutor.ask('SEND_READ_EVENT_MESSAGE', { body: { toMemberId: seekerMemberId } });
  assert.equal(await unread(), before - unreadMessageCount);
});

test("a parent's chat names all the children, and a search finds each", async () => {
  const tutor = await member('tutor');
  const idsOf = (rows: { attendeeId: number }[]) => rows.map(({ attendeeId }) => attendeeId).sort();
  const children = (await tutor.ask('STUDENT_LIST', { body: { searchText: 'Fernandes' } })).data.dataList;
  const seekerMemberId = children[0].studentMemberId;
  await doors().door(`POST /dev/chats/${seekerMemberId}/write`, { messageInfo: 'Hello' });
  const { attendeeId } = await tutor.ask('GET_TUTOR_MESSAGES', { query: { seekerMemberId } });
  assert.deepEqual(attendeeId.sort(), idsOf(children));
  const found = await tutor.ask('SEARCH_IN_USER_MESSAGES', { query: { name: 'Fernandes' } });
  assert.deepEqual(idsOf(found), idsOf(children));
});
