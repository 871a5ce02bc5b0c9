import assert from 'node:assert/strict';
import { test } from 'node:test';
import { profileOf } from '../../tables';
import { HOUR } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, visitor, member } = marketplaceUnderTest();

const idOf = async (name: string) => String((await doors().account(name)).memberId);

test('only an administrator’s token switches, and never agrees in a member’s name', async () => {
  const [adminId, migratedId] = [await idOf('admin'), await idOf('migrated')];
  const tutor = await member('tutor');
  const forged = { query: { userMemberId: adminId }, headers: { adminMemberId: adminId } };
  assert.equal((await tutor.ask('SWITCH_TO_USER', forged)).success, false);
  assert.equal((await tutor.ask('SWITCH_TO_ADMIN', forged)).success, false);

  const admin = await member('admin');
  const { accessToken } = await admin.ask('SWITCH_TO_USER', { query: { userMemberId: migratedId } });
  const headers = { 'X-Auth-Token': accessToken };
  assert.equal((await visitor.send('MIGRATE_TUTOR_PARTNERSHIP', { headers })).status, 400);
  const back = (userMemberId: string) => visitor.ask('SWITCH_TO_ADMIN', { headers, query: { userMemberId } });
  assert.equal((await back(await idOf('tutor'))).success, false);
  assert.equal((await back(adminId)).role, 'ADMIN');
});

test('an incomplete application makes no partner, and a second consent starts nothing again', async () => {
  const tutor = await member('tutor');
  assert.equal((await tutor.ask('START_ASSURED_SIGNUP')).nextStep, 'DASHBOARD');
  assert.equal((await tutor.send('CONFIRM_TUTOR_PARTNERSHIP')).status, 400);
  assert.equal((await tutor.send('MIGRATE_TUTOR_PARTNERSHIP')).status, 400);

  const migrated = await member('migrated');
  assert.equal((await migrated.ask('MIGRATE_TUTOR_PARTNERSHIP')).nextStep, 'PENDING_PARTNERSHIP');
  await migrated.ask('JOIN_ASSURED_PARTNERSHIP');
  assert.equal((await migrated.ask('MIGRATE_TUTOR_PARTNERSHIP')).nextStep, 'PENDING_DEMO_AVAILABILITY');
});

test('the main category decides where a tutor’s sign-up ends', async () => {
  const world = doors().state();
  const { categories } = profileOf(world, world.accounts.named('newcomer'));
  const newcomer = await member('newcomer');
  for (const [topicName, lastStep] of [
    ['Spoken English', 'JOIN_BRIVOLO_PARTNERSHIP'],
    ['Yoga', 'PAYMENT_ENROLL'],
    ['Chess', 'BUY_COINS'],
    ['Guitar', 'DASHBOARD'],
  ] as const) {
    for (const category of categories) category.topicName = topicName;
    await doors().patchAccount('newcomer', { nextStep: 'IDENTITY_VERIFICATION' });
    assert.equal((await newcomer.ask('SKIP_ID_DOCUMENT')).nextStep, lastStep);
  }
});

test('a booked training has the tutor among its students, and is attended once it is over', async () => {
  const tutor = await member('tutor');
  const { newTutorPartnerCourseId: courseId } = await tutor.ask('GET_USER_DETAILS');
  const { _lt } = await tutor.ask('GET_AUTO_LOG_IN_TOKEN');
  const page = await fetch(`${doors().url}/course2/newTutorPartnerTraining?courseId=${courseId}&_lt=${_lt}`);
  const [, booking] = /action="([^"]+)"/.exec(await page.text()) ?? [];
  await fetch(doors().url + booking, { method: 'POST' });

  const { startTime, classLink } = await tutor.ask('GET_TRAINING_DETAILS');
  const { liveClassId: id } = await tutor.ask('LIVE_CLASS_CHKEY', {
    body: { key: classLink.split('/').at(-1) },
  });
  const { classData } = await tutor.ask('FETCH_LIVE_CLASS_DETAILS', { query: { id } });
  assert.equal(classData.attendeeList.length, 1);
  for (const [hours, status] of [
    [0.5, 'REGISTER'],
    [1, 'ATTENDED'],
  ] as const) {
    await doors().clock({ now: Date.parse(startTime) + hours * HOUR });
    assert.equal((await tutor.ask('GET_TRAINING_DETAILS')).trainingStatus.name, status);
  }
});
