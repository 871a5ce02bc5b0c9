import assert from 'node:assert/strict';
import { test } from 'node:test';
import { listOf } from '../../tables';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

const idsOf = (name: string, list: 'NEW' | 'CLOSED' | 'ALL') =>
  listOf(doors().state(), doors().state().accounts.named(name), list).map(({ enqId }) => enqId);

test('the seeds hold an enquiry for each next action', async () => {
  await doors().patchAccount('institute', { isEmailVerified: false });
  await doors().patchAccount('deactivated', { isPhoneVerified: false });
  const missing = new Set(
    `APPLY CONTACT SCHEDULE_DEMO BUYMORECOINS UPGRADE UPGRADE_TO_REPLY PENDING_APPROVAL PHONE_VERIFY EMAIL_VERIFY
    ID_VERIFY CITY_MATCH GENDER_MATCH CATEGORY_MATCH NOT_ELIGIBLE_FOR_MANUALLY_APPLIED NEED_CLOSED REVIEW
    MIGRATE_TUTOR_MESSAGE`.split(/\s+/),
  );
  for (const name of ['tutor', 'partner', 'free', 'fewcoins', 'international', 'institute', 'deactivated']) {
    const { ask } = await member(name);
    for (const id of [...idsOf(name, 'ALL'), ...idsOf(name, 'CLOSED')]) {
      missing.delete((await ask('GET_ENQUIRY_DETAILS_NEW', { query: { id: String(id) } })).data.buttonType);
    }
  }
  assert.deepEqual([...missing], []);
});

test('a response costs the reduced price, and only once', async () => {
  const { ask } = await member('tutor');
  const respond = () => ask('NEED_APPLY', { body: { enquiryId: 5007, messageText: 'Hello' } });
  assert.deepEqual([(await respond()).success, (await respond()).success], [true, false]);
  assert.equal((await doors().account('tutor')).coins, 420 - 12);
});

for (const [why, name, owner, list] of [
  ['too few coins', 'fewcoins', 'fewcoins', 'NEW'],
  ['a deactivated account', 'deactivated', 'deactivated', 'NEW'],
  ['a closed enquiry', 'tutor', 'tutor', 'CLOSED'],
  ["another member's enquiry", 'institute', 'tutor', 'NEW'],
] as const) {
  test(`a contact is refused for ${why}, and nothing changes`, async () => {
    const { ask } = await member(name);
    const standing = async () => [(await doors().account(name)).coins, idsOf(owner, list)];
    const before = await standing();
    const body = { enquiryId: idsOf(owner, list)[0], messageText: 'Hello' };
    for (const endpoint of ['NEED_APPLY', 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED'] as const) {
      assert.equal((await ask(endpoint, { body })).success, false);
    }
    assert.deepEqual(await standing(), before);
  });
}

test('an enquiry comes back from the archive unless it went there with a reason', async () => {
  const { ask } = await member('tutor');
  for (const [reason, comesBack] of [
    [undefined, true],
    ['OTHER', false],
  ] as const) {
    await ask('PROVIDER_NOT_INTERESTED', { body: { enquiryId: 5001, reason } });
    assert.equal((await ask('UNARCHIVE_ENQUIRY', { query: { id: '5001' } })).success, comesBack);
    assert.equal(idsOf('tutor', 'NEW').includes(5001), comesBack);
  }
});
