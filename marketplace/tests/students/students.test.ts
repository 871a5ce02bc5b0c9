import assert from 'node:assert/strict';
import { test } from 'node:test';
import { students } from '../../tables';
import { marketplaceUnderTest } from '../client';

const { member, doors } = marketplaceUnderTest();

type Member = Awaited<ReturnType<typeof member>>;
const listed = async (provider: Member, body: object = {}) =>
  (await provider.ask('STUDENT_LIST', { body: { MAX: 100, ...body } })).data.dataList;

test('a search does not give away a number that is not shown', async () => {
  const partner = await member('partner');
  const { attendeeId } = (await listed(partner)).find((row: { enquiryId?: number }) => row.enquiryId);
  const world = doors().state();
  const searchText = students.withId(world, attendeeId).person.phone;
  assert.deepEqual(await listed(partner, { searchText }), []);
});

test("a group takes students of its own course only, and nobody else's requests", async () => {
  const [tutor, partner] = [await member('tutor'), await member('partner')];
  const [first, second] = (await tutor.ask('GET_ALL_GROUPS')).batchList;
  const [stranger] = await listed(tutor, { filter: { batchIds: [second.id] } });
  const body = { batchId: first.id, attendees: [stranger.attendeeId], newBatchName: ' ' };
  for (const endpoint of [
    'ADD_STUDENTS_TO_GROUP',
    'REMOVE_STUDENTS_FROM_GROUP',
    'RENAME_GROUP_NAME',
  ] as const) {
    assert.equal((await tutor.ask(endpoint, { body })).success, false, endpoint);
    assert.equal((await partner.send(endpoint, { body })).status, 404, endpoint);
  }
  assert.equal((await partner.send('DELETE_GROUP', { body })).status, 404);
  assert.deepEqual((await tutor.ask('GET_ALL_GROUPS')).batchList, [first, second]);
});

test("a group's class is cancelled for every member, its recording locked for one", async () => {
  const tutor = await member('tutor');
  const [group] = (await tutor.ask('GET_ALL_GROUPS')).batchList;
  const [one, other] = await listed(tutor, { filter: { batchIds: [group.id] } });
  const coming = async ({ attendeeId }: typeof one) =>
    (await tutor.ask('FETCH_UPCOMING_ACTIVITES', { query: { attendeeId } })).upcomingActivities;
  const [next, ...later] = await coming(other);
  await tutor.ask('RESCHEDULE_CLASS', { body: { cancelClass: 'true', sessionId: next.sessionId } });
  assert.deepEqual(await coming(other), later);
  assert.equal((await coming(one)).length, later.length);

  const recording = async ({ attendeeId }: typeof one) =>
    (await tutor.ask('FETCH_COURSE_DETAIL', { body: { attendeeId } })).newRecordingList[0];
  await tutor.ask('LOCK_UNLOCK_RECORDING', {
    body: { action: 'LOCK', id: (await recording(one)).liveClassAttendeeId },
  });
  assert.deepEqual(
    [(await recording(one)).recordingLocked, (await recording(other)).recordingLocked],
    [true, false],
  );
});
