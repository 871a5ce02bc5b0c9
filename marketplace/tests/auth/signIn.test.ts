import assert from 'node:assert/strict';
import { test } from 'node:test';
import { MINUTE } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, visitor } = marketplaceUnderTest();
const mobile = '9876500001';

test('only the verified number of an account, in its own country, is accepted and gets a code', async () => {
  await doors().patchAccount('partner', { isPhoneVerified: false });
  for (const [body, success] of [
    [{ mobile }, true],
    [{ mobile, countryId: 99 }, true],
    [{ mobile, countryId: 224 }, false],
    [{ mobile: '9876500002' }, false],
    [{ mobile: 'tutor@brivolo.example' }, false],
  ] as const) {
    for (const endpoint of ['VERIFY_PHONE', 'GENERATE_OTP'] as const) {
      assert.equal((await visitor.ask(endpoint, { body })).success, success, JSON.stringify(body));
    }
  }
});

test('a code signs in once, and only the contact that it went to', async () => {
  await visitor.ask('GENERATE_OTP', { body: { mobile } });
  const { phone: j_password } = await doors().codes('tutor');
  const outcomes = [];
  for (const j_username of ['9876500002', 'tutor@brivolo.example', mobile, mobile]) {
    outcomes.push((await visitor.ask('LOGIN_URL', { body: { j_username, j_password } })).success);
  }
  assert.deepEqual(outcomes, [false, false, true, false]);
});

test('the fourth code in half an hour is refused, and the third still holds', async () => {
  const ask = () => visitor.ask('GENERATE_OTP', { body: { mobile } });
  for (let count = 0; count < 3; count++) assert.equal((await ask()).success, true);
  const third = await doors().codes('tutor');
  assert.equal((await ask()).showOtpRetryin30mins, true);
  assert.deepEqual(await doors().codes('tutor'), third);
  await doors().clock({ advance: 31 * MINUTE });
  assert.equal((await ask()).success, true);
});
