import assert from 'node:assert/strict';
import { test } from 'node:test';
import { enrolledStudents, formatTime, sessionsBetween } from '../../tables';
import { marketplaceUnderTest } from '../client';

const { doors, member } = marketplaceUnderTest();

/** Six classes on Tuesdays and Thursdays in New York, where the clocks go forward on 14 March. */
async function tutorWithSeries() {
  await doors().world('default', '2027-03-01T12:00:00Z');
  await doors().patchAccount('tutor', { timeZone: 'America/New_York' });
  const tutor = await member('tutor');
  const world = doors().state();
  const account = world.accounts.named('tutor');
  const on = (day: string) => ({ startDate: `${day}/03/2027`, endDate: `${day}/03/2027` });
  const form = {
    ...on('09'),
    startTime: '09:00am',
    endTime: '10:00am',
    classTitle: 'Series',
    attendeeIds: [enrolledStudents(world, account)[0]?.id],
    isRecursive: true,
    days: ['TUESDAY', 'THURSDAY'],
    recurrenceOption: 'NUMBER_OF_CLASSES',
    numberOfClasses: 6,
    tillDate: '25/03/2027',
  };
  const save = (fields: object) => tutor.ask('SAVE_BULK_CLASSES', { body: { ...form, ...fields } });
  await save({});
  const sessions = () => sessionsBetween(world, account).filter(({ title }) => title === 'Series');
  const bodyFor = (day: string, fields: object) => {
    const sessionId = sessions().find(({ startsAt }) => formatTime(account, startsAt, 'DD') === day)?.id;
    return { body: { ...form, ...on(day), sessionId, ...fields } };
  };
  return {
    save,
    bodyFor,
    change: (day: string, fields: object) => tutor.ask('RESCHEDULE_BULK_CLASS', bodyFor(day, fields)),
    starts: () =>
      sessions()
        .map(({ startsAt }) => formatTime(account, startsAt, 'D@H'))
        .join(' '),
  };
}

const LATER = { startTime: '11:00am', endTime: '12:00pm' };
const FOLLOWING = { thisAndFollowingClasses: true };

for (const [name, fields, expected] of [
  ['this class is moved', { ...LATER, thisClass: true }, '9@9 11@9 16@11 18@9 23@9 25@9'],
  ['all are moved', { ...LATER, allClasses: true }, '9@11 11@11 16@11 18@11 23@11 25@11'],
  [
    'the following get other days',
    { ...FOLLOWING, days: ['WEDNESDAY', 'FRIDAY'] },
    '9@9 11@9 17@9 19@9 24@9 26@9',
  ],
  ['the series grows', { ...FOLLOWING, numberOfClasses: 7 }, '9@9 11@9 16@9 18@9 23@9 25@9 30@9'],
  [
    'it ends on a day',
    { ...FOLLOWING, recurrenceOption: 'END_DATE', tillDate: '18/03/2027' },
    '9@9 11@9 16@9 18@9',
  ],
  ['all are cancelled', { cancelClass: true, allClasses: true }, ''],
  ['without a scope nothing happens', { cancelClass: true }, '9@9 11@9 16@9 18@9 23@9 25@9'],
] as const) {
  test(`at the third class of a series, ${name}`, async () => {
    const { change, starts } = await tutorWithSeries();
    await change('16', fields);
    assert.equal(starts(), expected);
  });
}

test('a cancelled day stays free when the series is moved, and its last class needs no scope', async () => {
  const { change, starts } = await tutorWithSeries();
  await change('18', { cancelClass: true, thisClass: true });
  await change('11', { ...LATER, ...FOLLOWING, numberOfClasses: 5 });
  assert.equal(starts(), '9@9 11@11 16@11 23@11 25@11');
  await change('11', { cancelClass: true, ...FOLLOWING });
  await change('09', { cancelClass: true });
  assert.equal(starts(), '');
});

test("what cannot be a class is refused, and so is a change to another provider's", async () => {
  const { save, bodyFor, starts } = await tutorWithSeries();
  const before = starts();
  for (const [fields, errMsg] of [
    [{ endTime: '08:00am' }, /after the start/],
    [{ startDate: '01/02/2027', endDate: '01/02/2027' }, /in the past/],
    [{ days: [] }, /select the days/],
    [{ numberOfClasses: null }, /number of classes/],
    [{ recurrenceOption: 'END_DATE', tillDate: '01/03/2027' }, /No class falls/],
  ] as const) {
    assert.match((await save(fields)).errMsg, errMsg);
  }
  const stranger = await member('partner');
  const answer = await stranger.send(
    'RESCHEDULE_BULK_CLASS',
    bodyFor('09', { cancelClass: true, allClasses: true }),
  );
  assert.equal(answer.status, 404);
  assert.equal(starts(), before);
});
