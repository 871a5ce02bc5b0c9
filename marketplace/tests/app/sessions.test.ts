import assert from 'node:assert/strict';
import { test } from 'node:test';
import { MINUTE } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, visitor, member } = marketplaceUnderTest();

test('every listed account signs in by e-mail address and by phone, and with no other password', async () => {
  type Listed = { email: string; phone: string; password: string; memberId: number };
  const accounts = await doors().door<Listed[]>('GET /dev/accounts');
  assert.ok(accounts.length > 0);
  for (const { email, phone, password, memberId } of accounts) {
    for (const j_username of [email, phone]) {
      const { user } = await visitor.ask('LOGIN_URL', { body: { j_username, j_password: password } });
      assert.equal(user.userid, memberId);
    }
    const refusal = await visitor.ask('LOGIN_URL', { body: { j_username: email, j_password: '' } });
    assert.deepEqual([refusal.success, refusal.accessToken], [false, undefined]);
  }
});

test('the member comes from the token, never from the memberId header', async () => {
  const headers = { memberId: String((await doors().account('partner')).memberId) };
  const tutor = await member('tutor');
  assert.equal((await tutor.ask('GET_USER_DETAILS', { headers })).user.email, 'tutor@brivolo.example');
  assert.equal((await visitor.send('GET_USER_DETAILS', { headers })).status, 403);
});

test('signing out ends that session and unbinds that phone, and no other', async () => {
  const [here, elsewhere] = [await member('tutor'), await member('tutor')];
  await here.ask('REFRESH_FCM_TOKEN', { body: { deviceId: 'here', regId: 'a' } });
  await elsewhere.ask('REFRESH_FCM_TOKEN', { body: { deviceId: 'elsewhere', regId: 'b' } });

  await here.ask('LOGOUT_USER', { query: { deviceId: 'here', prevRegId: 'a' } });

  assert.equal((await here.send('GET_USER_DETAILS')).status, 403);
  assert.equal((await elsewhere.send('GET_USER_DETAILS')).status, 200);
  const bound = await doors().door<{ deviceId: string }[]>('GET /dev/devices?account=tutor');
  assert.deepEqual(
    bound.map(({ deviceId }) => deviceId),
    ['elsewhere'],
  );
});

test('a one-time code works once, only while it is the newest, and not after ten minutes', async () => {
  const { codes, accounts } = doors().state();
  const tutor = accounts.named('tutor');
  const replaced = codes.send(tutor, 'phone', 4);
  const [phone, email] = [codes.send(tutor, 'phone'), codes.send(tutor, 'email')];
  assert.deepEqual(await doors().codes('tutor'), { phone, email });

  const attempts = [replaced, phone, phone].map((code) => codes.redeem(tutor, 'phone', code));
  assert.deepEqual(attempts, [false, true, false]);
  await doors().clock({ advance: 11 * MINUTE });
  assert.equal(codes.redeem(tutor, 'email', email), false);
});

async function pageAddress(name: string, path: string) {
  const { _lt } = await (await member(name)).ask('GET_AUTO_LOG_IN_TOKEN', { body: {} });
  return `${doors().url}${path}?_lt=${_lt}&fromMobileApp=true`;
}

test('a login token opens one page, which shows member, path and marker, escaped', async () => {
  const address = await pageAddress('tutor', '/a/<script>b');
  const page = await (await fetch(address)).text();
  for (const shown of ['Ananya Iyer', '/a/&#60;script&#62;b', 'fromMobileApp=true']) {
    assert.ok(page.includes(shown), shown);
  }
  assert.ok(!page.includes('<script>b'));
  assert.equal((await fetch(address)).status, 403);
});

for (const [name, path, label, field, expected] of [
  ['free', '/provider/makePayment', 'Buy a plan', 'coins', 500],
  ['webstep', '', 'Finish this step', 'nextStep', 'DASHBOARD'],
  ['incomplete', '/newProvider/completeProfile', 'Complete my profile', 'profileStatus', 'ACTIVE'],
] as const) {
  test(`"${label}" on a page changes the account, once`, async () => {
    const page = await (await fetch(await pageAddress(name, path))).text();
    const action = new RegExp(`action="([^"]+)">\\s*<button>${label}`).exec(page)?.[1];
    const press = async () => (await fetch(doors().url + action, { method: 'POST' })).status;
    assert.deepEqual([await press(), await press()], [200, 403]);
    assert.equal((await doors().account(name))[field], expected);
  });
}
