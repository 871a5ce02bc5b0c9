import assert from 'node:assert/strict';
import { test } from 'node:test';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

async function phoneOf(account: string, deviceId: string) {
  const caller = await member(account);
  await caller.ask('REFRESH_FCM_TOKEN', { body: { deviceId, regId: deviceId } });
  async function collect() {
    const pushes = await doors().door<{ data: Record<string, string> }[]>('POST /dev/pushes/collect', {
      pushToken: deviceId,
    });
    return pushes.map(
      ({ data }) => data.destination ?? data.messageType ?? JSON.parse(data.customData ?? '').messageType,
    );
  }
  return { ...caller, collect };
}

async function studentsAct() {
  for (const deed of ['chats/write', 'demos/book', 'calls/ring'])
    await doors().door(`POST /dev/${deed}`, { account: 'tutor' });
}

test("a student's deeds reach each of the member's phones once, and nobody else's", async () => {
  const [first, second] = [await phoneOf('tutor', 'a'), await phoneOf('tutor', 'b')];
  const other = await phoneOf('partner', 'c');
  await studentsAct();
  const all = ['CONTACTED_CHAT_BOX', 'TRIAL_CLASS_BOOKED', 'INCOMING_CALL'];
  assert.deepEqual([await first.collect(), await second.collect()], [all, all]);
  assert.deepEqual([await first.collect(), await other.collect()], [[], []]);
});

test('a phone gets nothing of a member who has left it, and no chat message that is switched off', async () => {
  const [kept, left] = [await phoneOf('tutor', 'a'), await phoneOf('tutor', 'b')];
  await phoneOf('tutor', 'c');
  await left.ask('LOGOUT_USER', { body: { deviceId: 'b' } });
  await kept.ask('UPDATE_NOTIFICATION_PREFERENCE', { query: { type: 'message' } });
  await studentsAct();
  const handedOn = await phoneOf('partner', 'c');
  assert.deepEqual(await kept.collect(), ['TRIAL_CLASS_BOOKED', 'INCOMING_CALL']);
  assert.deepEqual([await left.collect(), await handedOn.collect()], [[], []]);
});
