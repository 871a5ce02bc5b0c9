import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DAY } from '../../world/clock';
import { marketplaceUnderTest } from '../client';

const { member, doors } = marketplaceUnderTest();

function videoForm(categoryList: number, type = 'video/mp4') {
  const body = new FormData();
  body.set('file', new File(['film'], 'me.mp4', { type }));
  body.set('categoryList', String(categoryList));
  body.set('contentType', type);
  return { body };
}

test('a boost is charged for each day from tomorrow to its last, and lifts the rank meanwhile', async () => {
  await doors().world('default', '2027-01-10T12:00:00');
  const tutor = await member('tutor');
  const { coins } = await doors().account('tutor');
  const standing = async () => [
    (await tutor.ask('PROVIDER_RANKING')).rank,
    (await tutor.ask('FETCH_STAND_OUT_DETAILS')).positionAndRanks.position,
    coins - (await doors().account('tutor')).coins,
  ];
  const index = String((await tutor.ask('FETCH_STAND_OUT_DETAILS')).selectedBranchTopicId);
  const [boostCoins] = (await tutor.ask('FETCH_COINS_FOR_CATEGORY', { query: { index } }))
    .selectedCategoryCoins;
  const save = async (boostExpiryDate: string) =>
    (await tutor.ask('SAVE_BOOST_CONFIG', { body: { boostEnable: true, boostCoins, boostExpiryDate } }))
      .success;

  assert.deepEqual(
    [await save('31/02/2027'), await save('09/01/2027'), await save('12/01/2027')],
    [false, false, true],
  );
  assert.deepEqual(await standing(), [14, 14, 0]);
  await doors().clock({ advance: DAY });
  assert.deepEqual(await standing(), [1, 1, Number(boostCoins)]);
  await doors().clock({ advance: 5 * DAY });
  assert.deepEqual(await standing(), [14, 14, 2 * boostCoins]);
});

test('an intro video takes its category, is processed, raises the rank, and is its owner’s alone', async () => {
  const [partner, tutor] = [await member('partner'), await member('tutor')];
  const [first, second] = (await partner.ask('GET_INTRO_VIDEOS')).categoryList;
  const isPending = async () =>
    JSON.stringify(await partner.ask('FETCH_PENDING_VEL_SCORE_FACTORS')).includes('Intro Video');
  assert.equal(await isPending(), true);

  assert.equal((await tutor.ask('UPLOAD_INTRO_VIDEO', videoForm(first.id))).success, false);
  assert.equal((await partner.ask('UPLOAD_INTRO_VIDEO', videoForm(first.id, 'text/html'))).success, false);
  assert.equal((await partner.ask('UPLOAD_INTRO_VIDEO', videoForm(first.id))).success, true);
  const { videosList, categoryList } = await partner.ask('GET_INTRO_VIDEOS');
  assert.deepEqual(categoryList, [second]);
  assert.equal(await isPending(), false);
  assert.ok((await partner.ask('PROVIDER_RANKING')).rank < 7);

  const { id, processStatus } = videosList[0].introVideo;
  assert.equal(processStatus.name, 'PENDING_PROCESS');
  assert.equal((await tutor.ask('DELETE_INTRO_VIDEO', { query: { videoId: String(id) } })).success, false);
  await doors().clock({ advance: DAY });
  assert.equal((await partner.ask('GET_INTRO_VIDEOS')).videosList[0].introVideo.processStatus.name, 'READY');
});

test('the referral figures agree with the two lists, with a bank account and without', async () => {
  const sum = (rows: { amount: unknown }[]) => rows.reduce((total, { amount }) => total + Number(amount), 0);
  for (const name of ['tutor', 'autoapply']) {
    const provider = await member(name);
    const figures = await provider.ask('REFER_AND_EARN');
    assert.equal(figures.lifetimeEarnings, sum((await provider.ask('STUDENTS_REFERRED'))[0]));
    assert.equal(Number(figures.currentBalance), sum((await provider.ask('REFERRAL_HISTORY')).referralData));
  }
});
