import assert from 'node:assert/strict';
import { test } from 'node:test';
import { groupChat } from '../../features/chat';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

async function provider(name: string) {
  const caller = await member(name);
  const { allMembersList } = await caller.ask('GET_SENDERS_LIST');
  return { ...caller, group: allMembersList[0], student: allMembersList.at(-1) };
}

test("a member sends only their own files, to their own students, and opens nobody else's", async () => {
  const [tutor, partner] = [await provider('tutor'), await provider('partner')];
  const body = new FormData();
  body.set('signature', (await tutor.ask('GET_FILE_UPLOAD_SIGNATURE')).signature);
  body.set('file', new File(['Chapter 4'], 'notes.txt'));
  assert.equal((await partner.ask('FILE_UPLOAD_API', { body })).success, false);
  const { url } = await tutor.ask('FILE_UPLOAD_API', { body });
  const content = { url, fileName: 'notes.txt', sendToList: [partner.group] };
  assert.equal((await partner.ask('STORE_FILE_API_RESPONSE', { body: content })).success, false);
  assert.equal((await tutor.ask('STORE_FILE_API_RESPONSE', { body: content })).success, false);

  const [{ id }] = await tutor.ask('GET_FILES_LIST');
  const send = (from: typeof tutor, to: typeof tutor) =>
    from.ask('SEND_EXISTING_ATTACHMENT', { query: { id, attendeeId: to.student.attendeeId } });
  const replies = [await send(partner, partner), await send(tutor, partner), await send(tutor, tutor)];
  assert.deepEqual(
    replies.map(({ success }) => success),
    [false, false, true],
  );
  assert.equal((await partner.ask('OPEN_ATTACHMENT_FILE', { query: { id } })).success, false);
  assert.equal((await tutor.ask('OPEN_ATTACHMENT_FILE', { query: { id } })).success, true);
});

test("a group's thread and topics are its provider's alone", async () => {
  const [tutor, partner] = [await provider('tutor'), await provider('partner')];
  const { batchId } = tutor.group;
  assert.equal((await partner.send('GET_TUTOR_MESSAGES', { query: { batchId } })).status, 404);
  const [student] = (await tutor.ask('GET_TUTOR_MESSAGES', { query: { batchId } })).participantsIds;
  const world = doors().state();
  const caller = { world, account: world.accounts.named('tutor') };
  const ends = [
    `${batchId}-1001`,
    `${batchId}-${student}`,
    `${partner.group.batchId}-1001`,
    `${batchId}-1002`,
  ];
  const mayListen = (end: string) => groupChat.socket?.maySubscribe(caller, `/topic/socketChat/batch${end}`);
  const maySpeak = (end: string) => groupChat.socket?.receive(caller, `/app2/socketChat/batch${end}`, '{}');
  assert.deepEqual([ends.filter(mayListen), ends.filter(maySpeak)], [[ends[0]], [ends[1]]]);
});
