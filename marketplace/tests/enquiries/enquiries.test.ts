import assert from 'node:assert/strict';
import { test } from 'node:test';
import { marketplaceUnderTest } from '../client';

const { member } = marketplaceUnderTest();

test("another member's enquiries can be neither starred nor archived", async () => {
  const [tutor, other] = [await member('tutor'), await member('institute')];
  const seen = () =>
    Promise.all([
      tutor.ask('GET_DASHBOARD_TAB_INFO', { body: {} }).then(({ data }) => data),
      tutor
        .ask('GET_ENQUIRY_DETAILS_LIST', { body: { type: 'STARRED' } })
        .then(({ dataList }) => dataList.length),
    ]);
  const before = await seen();

  assert.equal((await other.ask('MARK_ENQUIRY_FAVOURITE', { query: { id: '5001' } })).status, false);
  assert.equal((await other.ask('ARCHIVE_ALL_CLOSED', { body: { memberId: '1001' } })).success, false);
  assert.deepEqual(await seen(), before);
});

test('lists and counts agree under a filter, which the Starred list takes one level down', async () => {
  const tutor = await member('tutor');
  const filter = { classLocation: ['ONLINE'], categoryList: [], enquiriesFilterList: ['MESSAGE'] };
  const count = async (body: object) =>
    (await tutor.ask('GET_ENQUIRY_DETAILS_LIST', { body: { MAX: 100, ...body } })).dataList.length;

  assert.equal(await count({ type: 'ALL' }), 45);
  assert.equal(await count({ type: 'ALL', ...filter }), 5);
  const counts = (await tutor.ask('GET_DASHBOARD_TAB_INFO', { body: filter })).data;
  assert.deepEqual([counts.TOTALALL, counts.archivedCount], [5, 3], 'the archive takes no filter');
  assert.equal(await count({ type: 'STARRED', ...filter }), 5);
  assert.equal(await count({ type: 'STARRED', filterObject: filter }), 0);
});

test("another member's enquiry takes no reminder or reply and shows no messages; a reminder needs a real day", async () => {
  const [tutor, other] = [await member('tutor'), await member('institute')];
  const reminder = { id: 5003, reminderDate: '25/03/2031', reminderTime: '04:30pm' };
  const refusals = [
    await other.ask('SAVE_REMINDER', { body: reminder }),
    await tutor.ask('SAVE_REMINDER', { body: { ...reminder, reminderDate: '03/25/2031' } }),
    await other.ask('MESSAGE_REPLY', { body: { enquiryId: 5003, messageText: 'Hello' } }),
    await other.ask('GET_MESSAGE_LIST', { query: { id: '5003' } }),
  ];
  assert.deepEqual(
    refusals.map(({ success }) => success),
    [false, false, false, false],
  );
});
