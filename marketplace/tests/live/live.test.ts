import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ClassSession } from '../../tables';
import { MINUTE } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

test('a class can be joined from five minutes ahead until its end, and only by its provider', async () => {
  const [tutor, other] = [await member('tutor'), await member('partner')];
  const { liveClassId } = await doors().door<ClassSession>('POST /dev/classes', {
    account: 'tutor',
    startsIn: 6 * MINUTE,
  });
  const query = { id: String(liveClassId) };
  const seen = [];
  for (const minutes of [0, 2, 5, 60]) {
    await doors().clock({ advance: minutes * MINUTE });
    const { classStatus, zakToken } = await tutor.ask('SETUP_LIVE_CLASS', { query });
    seen.push([classStatus, Boolean(zakToken)]);
  }
  assert.deepEqual(seen, [
    ['SHOW_TIMER', false],
    ['SHOW_TIMER_AND_JOIN_BUTTON', true],
    ['SHOW_JOIN_BUTTON', true],
    ['SHOW_CLASS_ENDED', false],
  ]);
  assert.equal((await other.ask('FETCH_LIVE_CLASS_DETAILS', { query })).success, false);
  assert.equal((await other.send('SETUP_LIVE_CLASS', { query })).status, 404);
});

test('a class whose provider was there counts as conducted once it is over, and one that was missed does not', async () => {
  const tutor = await member('tutor');
  const schedule = () =>
    doors().door<ClassSession>('POST /dev/classes', { account: 'tutor', startsIn: 0, minutes: 30 });
  const [held, missed] = [await schedule(), await schedule()];
  const conducted = async () => {
    const replies = [held, missed].map(({ id }) =>
      tutor.ask('FETCH_DETAILS_CONDUCTED_CLASS', { query: { sessionId: String(id) } }),
    );
    return (await Promise.all(replies)).map(({ liveClassDetails }) => liveClassDetails.classConducted);
  };
  const query = { id: String(held.liveClassId) };
  await tutor.ask('SETUP_LIVE_CLASS', { query });
  await tutor.ask('SETUP_LIVE_CLASS', { query });
  assert.deepEqual(await conducted(), [false, false]);
  await doors().clock({ advance: 31 * MINUTE });
  assert.deepEqual(await conducted(), [true, false]);
});

test("a student's unit is locked by the provider, but not completed", async () => {
  const tutor = await member('tutor');
  const [{ attendees }] = await tutor.ask('FETCH_PENDING_ATTENDANCE_DATA');
  const course = () => tutor.ask('FETCH_COURSE_DETAIL', { body: attendees[0] });
  const before = await course();
  const { id } = before.courseProgressData[3];
  await tutor.ask('LOCK_UNLOCK_CONTENT', { body: { action: 'LOCK', courseProgressId: id } });
  await tutor.ask('MARK_COURSE_UNIT_COMPLETE', { body: { progressId: id } });
  const after = await course();
  assert.deepEqual(
    [after.courseProgressData[3].locked, after.lockedCount, after.progress],
    [true, before.lockedCount + 1, before.progress],
  );
});
