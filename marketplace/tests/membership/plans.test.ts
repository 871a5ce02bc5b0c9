import assert from 'node:assert/strict';
import { test } from 'node:test';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

test('a move up offers only higher tiers, and whole months to a plan that has run out', async () => {
  const offered = async (name: 'tutor' | 'newhome' | 'gold') =>
    (await (await member(name)).ask('MEMBERSHIP_PLANS', { query: { planType: 'UPGRADE_TO_HIGHER_PLAN' } }))
      .membershipPlanMap;
  assert.deepEqual(Object.keys(await offered('tutor')), ['PRO', 'BUSINESS']);
  assert.deepEqual(Object.keys(await offered('gold')), ['PLATINUM']);
  assert.deepEqual(await offered('newhome'), { BUSINESS: { PricingPlan: { id: 142 } } });
  await doors().clock({ advance: 141 * 86_400_000 });
  assert.deepEqual(await offered('newhome'), { BUSINESS: { PricingPlan: { id: 121 } } });
});

test('a shorter keeping frees storage, and an impossible one changes nothing', async () => {
  const tutor = await member('tutor');
  const used = async () => (await tutor.ask('GET_ALL_USER_STORAGE')).totalStorage;
  const keepFor = async (months: string) => {
    const query = {
      autoDeleteDemoRecordings: 'false',
      autoDeleteDemoRecordingsDuration: '0.5',
      autoDeleteRegularRecordings: 'true',
      autoDeleteRegularRecordingsDuration: months,
    };
    return (await tutor.ask('SAVE_USER_RECORDINGS_SETTING', { query })).success;
  };
  await doors().clock({ advance: 20 * 86_400_000 });
  const before = await used();
  assert.deepEqual([await keepFor('0'), await used()], [false, before]);
  assert.equal(await keepFor('1'), true);
  assert.ok((await used()) < before);
});
