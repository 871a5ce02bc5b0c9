import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { HOUR } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, visitor, member } = marketplaceUnderTest();

test('a fresh world forgets changes, sessions, planned replies and requests', async () => {
  const former = await member('tutor');
  await doors().patchAccount('tutor', { coins: 7 });
  assert.equal((await former.ask('GET_USER_DETAILS')).coins, 7);
  await doors().next('GET_USER_DETAILS', { status: 500 });

  await doors().door('POST /dev/world');

  assert.deepEqual(await doors().requests(), []);
  assert.equal((await former.send('GET_USER_DETAILS')).status, 403);
  assert.notEqual((await doors().account('tutor')).coins, 7);
});

test('a misspelt world, account, field, endpoint or time is refused', async () => {
  await assert.rejects(doors().door('POST /dev/world', { name: 'bussy' }), /400/);
  await assert.rejects(doors().patchAccount('tuter', {}), /404/);
  await assert.rejects(doors().patchAccount('tutor', { coin: 1 }), /400/);
  await assert.rejects(doors().door('POST /dev/next', { endpoint: 'GET_USER' }), /400/);
  await assert.rejects(doors().clock({ now: 'soon' }), /400/);
});

test('planned replies come in order, as often as asked, and then the real one', async () => {
  const tutor = await member('tutor');
  await doors().next('GET_USER_DETAILS', { status: 503, times: 2 });
  await doors().next('GET_USER_DETAILS', { body: '<html>' });
  const replies = [];
  for (let count = 0; count < 4; count++) {
    const response = await tutor.send('GET_USER_DETAILS');
    replies.push(`${response.status} ${(await response.text()).slice(0, 10)}`);
  }
  assert.deepEqual(replies, ['503 {}', '503 {}', '200 <html>', '200 {"success"']);
});

test('a delayed reply tells how things stood when the request came', async () => {
  const tutor = await member('tutor');
  await doors().patchAccount('tutor', { coins: 1 });
  await doors().next('GET_USER_DETAILS', { delay: 300 });
  const sentAt = performance.now();
  const late = tutor.ask('GET_USER_DETAILS');
  while ((await doors().requests()).length === 0) await sleep(5);
  await doors().patchAccount('tutor', { coins: 2 });
  assert.equal((await late).coins, 1);
  assert.ok(performance.now() - sentAt > 290);
});

test('a lost request changes nothing, a request whose reply is lost does', async () => {
  const tutor = await member('tutor');
  for (const [drop, statusAfterwards] of [
    [true, 200],
    ['reply', 403],
  ] as const) {
    await doors().next('LOGOUT_USER', { drop });
    await assert.rejects(tutor.send('LOGOUT_USER'));
    assert.equal((await tutor.send('GET_USER_DETAILS')).status, statusAfterwards);
  }
});

test('the log has each request decoded, with the status that was sent', async () => {
  await visitor.send('GET_USER_DETAILS', { query: { text: 'C++ & R#D' }, body: { id: 5 } });
  const [request, ...others] = await doors().requests();
  assert.deepEqual(others, []);
  assert.deepEqual(
    { ...request, headers: request?.headers['x-auth-token'] },
    {
      endpoint: 'GET_USER_DETAILS',
      method: 'POST',
      query: { text: 'C++ & R#D' },
      headers: 'null',
      body: { id: 5 },
      files: [],
      status: 403,
    },
  );
  await doors().clearRequests();
  assert.deepEqual(await doors().requests(), []);
});

test('an update is offered or forced by system and build', async () => {
  await doors().door('POST /dev/version', { osType: 'IOS', latest: 110, oldestAllowed: 105 });
  for (const [osType, vCode, ...expected] of [
    ['IOS', '104', true, true],
    ['IOS', '105', false, true],
    ['IOS', '110', false, false],
    ['ANDROID', '104', false, false],
  ] as const) {
    const reply = await visitor.ask('GET_UPGRADE_DETAIL', { query: { osType, vCode } });
    assert.deepEqual([reply.isForceUpdate, reply.isShowUpgrade], expected, `${osType} ${vCode}`);
  }
});

test('by the clock a class is first upcoming and then taught; a cancelled one is neither', async () => {
  await doors().world('empty', '2030-03-04T15:30:00');
  const tutor = await member('tutor');
  const schedule = (startsIn: number) =>
    doors().door<{ courseSessionId: number }>('POST /dev/classes', { account: 'tutor', startsIn });
  await doors().door(`DELETE /dev/classes/${(await schedule(0)).courseSessionId}`);
  await schedule(HOUR);
  const standing = async () => [
    Object.keys((await tutor.ask('GET_LIVE_CLASS_DETAILS_FOR_USER')).liveClassData),
    (await tutor.ask('GET_DASHBOARD_MESSAGE_HOURS_COUNT')).totalHoursTaught,
  ];

  assert.deepEqual(await standing(), [['04:30pm'], 0]);
  await doors().clock({ advance: 3 * HOUR });
  assert.deepEqual(await standing(), [[], 1]);
});
