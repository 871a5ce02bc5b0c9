import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addEnquiry, atHour, bookDemo, readTime } from '../../tables';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

const WEDNESDAY = '2027-03-17';

/** A partner without classes, two days before `WEDNESDAY`. */
async function partnerWithEnquiries() {
  await doors().world('empty', '2027-03-15T12:00:00Z');
  const world = doors().state();
  const account = world.accounts.named('partner');
  const { ask, send } = await member('partner');
  const [first, second] = [
    addEnquiry(world, account, { isFree: false }),
    addEnquiry(world, account, { isFree: false }),
  ];
  const book = (enquiryId: number, start: string, end: string, more: object = {}) =>
    ask('SCHEDULE_DEMO_CLASS', {
      body: {
        enquiryId,
        startDate: '17/03/2027',
        totalSlots: 1,
        'slotDay-0': ['Wednesday'],
        'slotStartTime-0': start,
        'slotEndTime-0': end,
        ...more,
      },
    });
  const day = async () => {
    const events: { startTime: string; attendeeCount: number }[] = await ask('GET_CALENDAR_EVENTS', {
      body: { startDate: WEDNESDAY },
    });
    return events.map(({ startTime, attendeeCount }) => `${startTime} x${attendeeCount}`);
  };
  return { world, account, ask, send, first, second, book, day };
}

test('a demo costs its coins once, is moved for nothing, and a refusal changes nothing', async () => {
  const { account, ask, first, second, book, day } = await partnerWithEnquiries();
  const coins = account.coins;
  const offer = async () => {
    const { data } = await ask('ENQUIRY_HEADER_DETAILS', { query: { id: String(first.enqId) } });
    return [data.demoButton, data.coinsNeededToBookDemo];
  };
  assert.deepEqual(await offer(), ['Schedule', 20]);
  assert.equal((await book(first.enqId, '02:00PM', '02:50PM')).success, true);
  assert.deepEqual(await offer(), ['Reschedule', undefined]);

  for (const [reply, reason] of [
    [await book(first.enqId, '04:00PM', '04:50PM'), /already scheduled/],
    [await book(second.enqId, '02:30PM', '03:20PM'), /already have a class/],
    [await book(second.enqId, '11:30AM', '12:20PM'), /student is busy/],
    [await book(second.enqId, '04:00PM', '04:50PM', { startDate: '14/03/2027' }), /has passed/],
  ]) {
    assert.match(reply.message, reason);
  }
  await book(first.enqId, '02:20PM', '03:10PM', { reschedule: true, attendeeId: first.attendeeId });
  assert.equal(account.coins, coins - 20);

  await doors().patchAccount('partner', { coins: 19 });
  assert.match((await book(second.enqId, '04:00PM', '04:50PM')).message, /enough coins/);
  assert.deepEqual(await day(), ['14:20 PM x1']);
});

test('moving a student who joined a class leaves that class where it is', async () => {
  const { first, second, book, day } = await partnerWithEnquiries();
  await book(first.enqId, '02:00PM', '02:50PM');
  await book(second.enqId, '02:00PM', '02:50PM', { sessionId: first.demo?.id });
  assert.deepEqual(await day(), ['14:00 PM x2']);
  await book(second.enqId, '11:10PM', '12:00AM', { reschedule: true, attendeeId: second.attendeeId });
  assert.deepEqual(await day(), ['14:00 PM x1', '23:10 PM x1']);
});

test("a demo is accepted in time only, and nobody books or accepts another provider's", async () => {
  const { world, account, ask, first } = await partnerWithEnquiries();
  const startsAt = atHour(account, readTime(account, WEDNESDAY, 'YYYY-MM-DD') ?? 0, 14);
  const demo = bookDemo(world, first, { startsAt, isAccepted: false });
  const query = { attendeeId: String(first.attendeeId) };
  const other = await member('newhome');
  assert.equal((await other.send('ACCEPT_DEMO_FROM_ENQUIRY', { query })).status, 404);
  assert.equal((await other.send('SCHEDULE_DEMO_CLASS', { body: { enquiryId: first.enqId } })).status, 404);

  await doors().clock({ now: startsAt - 60_000 });
  assert.equal((await ask('ACCEPT_DEMO_FROM_ENQUIRY', { query })).success, false);
  assert.equal(demo.isAccepted, false);
});

test('saved slots end on their last day, and are kept while demos are off', async () => {
  const { ask } = await partnerWithEnquiries();
  const week = async () =>
    (await ask('GET_AVAILABILITY', { query: { weekStartDate: '2027-03-15' } })).availabilityData;
  const save = (end: string) =>
    ask('SAVE_AVAILABILITY', {
      body: {
        enableDemoAvailable: true,
        numberOfStudents: 2,
        endDate: '17/03/2027',
        totalSlots: 1,
        'slotDay-0': ['Wednesday', 'Friday'],
        'slotStartTime-0': '11:30pm',
        'slotEndTime-0': end,
      },
    });

  assert.equal((await save('12:30am')).success, true);
  assert.match((await save('11:45pm')).errMsg, /at least 50 minutes/);
  assert.deepEqual(await week(), { '2330-030': ['Wednesday'] });

  await ask('SAVE_AVAILABILITY', { body: { enableDemoAvailable: false } });
  assert.deepEqual(await week(), {});
  assert.deepEqual((await ask('GET_PRESENT_AVAILABILITY')).availabilityData, {
    '2330-030': ['Wednesday', 'Friday'],
  });
});
