import assert from 'node:assert/strict';
import { test } from 'node:test';
import { seeded } from '../../../e2e/harness/transactionPage';
import { marketplaceUnderTest } from '../client';

const { doors, visitor, member } = marketplaceUnderTest();

test('a session alone sets a password only while the account is asked to change it', async () => {
  const body = { oldPasswd: '', password: 'a better one', repasswd: 'a better one' };
  assert.equal((await (await member('tutor')).ask('UPDATEPASSWORD', { body })).success, false);

  const temporary = await member('temporary');
  assert.equal((await temporary.ask('UPDATEPASSWORD', { body })).success, true);
  assert.equal((await temporary.ask('UPDATEPASSWORD', { body })).success, true);
  const another = { ...body, password: 'another one', repasswd: 'another one' };
  assert.equal((await temporary.ask('UPDATEPASSWORD', { body: another })).success, false);
  const login = await visitor.ask('LOGIN_URL', {
    body: { j_username: 'temporary@brivolo.example', j_password: 'a better one' },
  });
  assert.equal(login.user.showTempPwd, false);
});

test('at the gate an unverified address still stops a response, and no lesson is marked through another member’s enquiry', async () => {
  const gated = await member('gated');
  const enquiryId = seeded(doors(), 'gated', 'plain').enqId;
  const reply = await gated.ask('NEED_APPLY', { body: { enquiryId, messageText: 'Hello' } });
  assert.match(String(reply.message), /verify your email/);

  await gated.ask('VIDEO_WATCHED', { query: { id: String(seeded(doors(), 'partner', 'plain').enqId) } });
  const { data } = await gated.ask('GET_ENQUIRY_DETAILS_NEW', { query: { id: String(enquiryId) } });
  assert.equal(data.v2RetentionData.coinsVideoWatched, false);
});

test('a class that was left unanswered is listed nowhere, nor asked about in the next one’s place', async () => {
  const tutor = await member('tutor');
  const [first, second] = (await tutor.ask('SUGGESTED_TOPIC_LIST')).suggestedTopicsList;
  for (const { id } of [first, second]) {
    await tutor.ask('SAVE_NEW_CATEGORY', { query: { selectedTopicId: String(id) }, body: {} });
  }
  const { topicAttributeList } = await tutor.ask('FETCH_ADDITIONAL_TOPIC_DETAILS');
  assert.deepEqual(
    topicAttributeList.map(({ topicName }: { topicName: string }) => topicName),
    [second.name],
  );
  assert.equal((await tutor.ask('ADDITIONAL_CLASSES')).resultList.length, 2);
  assert.equal((await tutor.ask('FETCH_STAND_OUT_DETAILS')).topiclist.length, 2);
  assert.equal((await tutor.ask('GET_INTRO_VIDEOS')).categoryList.length, 1);
});

test('the checklist counts a training only where the training page does', async () => {
  for (const [name, status] of Object.entries({ tutor: 'NOT_REGISTERED', gated: 'ATTENDED' })) {
    const provider = await member(name);
    assert.equal((await provider.ask('GET_TRAINING_DETAILS')).trainingStatus.name, status);
    assert.equal((await provider.ask('NEXT_LEVEL_TUTOR_PARTNER')).model.trainingStatus.name, status);
  }
});
