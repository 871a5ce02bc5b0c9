import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DAY } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

test('the bonus is credited once a day, and goes on unannounced after its card is switched off', async () => {
  await doors().world('default', '2027-01-04T06:00:00Z');
  const tutor = await member('popups');
  const visit = async () => [
    (await tutor.ask('SHOW_COINS_POPUP')).success,
    (await tutor.ask('MY_MEMBERSHIP_PAGE')).CoinsBalance,
  ];

  assert.deepEqual(await visit(), [true, 430]);
  assert.deepEqual(await visit(), [false, 430]);
  await doors().clock({ advance: DAY });
  assert.deepEqual(await visit(), [true, 440]);
  await tutor.ask('HIDE_COINS_POPUP');
  await doors().clock({ advance: DAY });
  assert.deepEqual(await visit(), [false, 450]);
});
