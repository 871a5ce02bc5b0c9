import assert from 'node:assert/strict';
import { test } from 'node:test';
import { profileOf } from '../../tables';
import { marketplaceUnderTest } from '../client';

const { doors, visitor, member } = marketplaceUnderTest();

const EMAIL = 'asha@example.com';
const FORM = {
  fullName: 'Asha Menon',
  username: EMAIL,
  MOBILE: '9123456780',
  uId: 'topic-1',
  pin: '400076, Powai, Mumbai',
};

async function signUp() {
  const { contactId } = await visitor.ask('REGISTER_USER', { query: FORM });
  return { contactId: String(contactId), asha: await member(EMAIL) };
}

test('a code that went to the old number does not verify a new one, and a verified one signs in', async () => {
  const { asha, contactId } = await signUp();
  const lastCode = async () => (await doors().codes(EMAIL)).phone ?? '';
  const verify = async () => asha.ask('VERIFY_PHONE_WITH_OTP', { query: { otp: await lastCode() } });
  await asha.ask('UPDATE_PHONE_NUMBER', { query: { id: contactId, phoneNumber: '9123456781' } });
  assert.equal((await verify()).result, 'invalid');

  await asha.ask('RESEND_OTP');
  assert.equal((await verify()).nextStep, 'VERIFY_EMAIL');
  await visitor.ask('GENERATE_OTP', { body: { mobile: '9123456781' } });
  const login = await visitor.ask('LOGIN_URL', {
    body: { j_username: '9123456781', j_password: await lastCode() },
  });
  assert.equal(login.nextStep, 'VERIFY_EMAIL');
});

test('a later step skips no earlier one, and another member’s category cannot be answered', async () => {
  const { asha } = await signUp();
  assert.equal((await asha.ask('SKIP_ID_DOCUMENT')).nextStep, 'VERIFY_PHONE');
  const { topicAttributeList } = await (await member('newcomer')).ask('ENROLLMENT_TOPIC_DETAILS');
  const query = {
    id: topicAttributeList[0].branchTopicId,
    onlineClasses: 'true',
    boards: 'CBSE',
    experience: '2',
  };
  assert.equal((await asha.send('SAVE_TOPIC_DETAIL_ON_EACH_STEP', { query })).status, 404);
});

test('an identity document is kept, but neither served nor logged', async () => {
  const body = new FormData();
  body.append('file', new Blob(['secret'], { type: 'application/pdf' }), 'secret.pdf');
  body.append('idNumber', 'secret-1');
  body.append('idType', 'DL');
  await (await member('tutor')).ask('UPLOAD_ID_DOCUMENT', { body });

  const world = doors().state();
  assert.equal(String(profileOf(world, world.accounts.named('tutor')).identity?.file.content), 'secret');
  assert.equal((await fetch(`${doors().url}/uploads/1.pdf`)).status, 404);
  assert.doesNotMatch(JSON.stringify([await doors().requests(), await doors().account('tutor')]), /secret/);
});
