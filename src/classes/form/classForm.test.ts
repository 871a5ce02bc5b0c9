import { accountZone, setAccountZone } from '@/services/dates/accountClock';
import {
  blankForm,
  type ClassForm,
  type ClassTimes,
  changeRequest,
  newClassRequest,
  problemOf,
  type Scope,
  timesFrom,
  withEndAlong,
} from './classForm';

// A Tuesday; the class is on a Friday.
beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 2, 2, 10) }));
afterEach(() => jest.useRealTimers());

const rule = {
  days: ['MONDAY', 'FRIDAY'],
  startDate: '5 Mar 2027',
  endsAfterCount: true,
  count: '12',
  endDate: '30 Apr 2027',
};
const students = (count: number) => Array.from({ length: count }, (_, attendeeId) => ({ attendeeId }));
const group = { type: 'batch', batchId: 7 } as const;
const open = {
  isUnlimited: true,
  title: 'Idioms',
  maxStudents: '5',
  category: { id: 0, courseName: 'English', type: 'COURSE' },
};
const formWith = (fields: Partial<ClassForm>): ClassForm => ({
  ...blankForm({ startDate: '5 Mar 2027', startTime: '09:00am', endDate: '5 Mar 2027', endTime: '10:00am' }),
  rule,
  ...fields,
});

test.each<[string, Partial<ClassForm>, RegExp]>([
  ['nobody is invited', {}, /^Please add students/],
  ['an open class needs nobody', open, /^none/],
  ['the title is asked first', { isUnlimited: true }, /^Please enter a title/],
  ['then the places', { isUnlimited: true, title: 'Idioms' }, /^Please specify/],
  ['then the category', { ...open, category: undefined }, /^Please select category/],
  ['places are compared as numbers', { ...open, invitees: students(10) }, /filled up/],
  ['a group takes no place', { ...open, invitees: [...students(5), group] }, /^none/],
])('%s', (_, fields, problem) => expect(problemOf(formWith(fields)) ?? 'none').toMatch(problem));

test.each<[string, Partial<ClassForm>, object]>([
  [
    "a one-off class names today's weekday",
    {},
    { isRecursive: false, days: ['TUESDAY'], startDate: '05/03/2027' },
  ],
  [
    'a class past midnight ends on the next day',
    { startTime: '11:30pm', endDate: '6 Mar 2027', endTime: '12:30am' },
    { startDate: '05/03/2027', endDate: '06/03/2027' },
  ],
  [
    'a series of one is a one-off class',
    { repeats: true, rule: { ...rule, count: '1' } },
    { isRecursive: false },
  ],
  [
    'a series sends both its ends',
    { repeats: true, rule: { ...rule, count: '1', endsAfterCount: false } },
    { isRecursive: true, recurrenceOption: 'END_DATE', tillDate: '30/04/2027', numberOfClasses: 1 },
  ],
  [
    'a description stays behind once the class is closed again',
    { description: 'Old' },
    { description: '', unlimitedClassEnabled: 'false' },
  ],
  [
    'a course goes as a topic',
    open,
    { unlimitedClassEnabled: 'true', topic: { id: 0, name: 'English', type: 'COURSE' } },
  ],
])('%s', (_, fields, sent) => expect(newClassRequest(formWith(fields))).toMatchObject(sent));

const series = { isRecursive: true, classesLeft: 8, days: ['TUESDAY'] };

test('a class that is taken out of its series is changed alone, whatever scope was chosen before', () => {
  const request = changeRequest(formWith({}), { cancelClass: true, scope: 'allClasses', series });
  expect(request).toMatchObject({
    thisClass: true,
    allClasses: false,
    doesNotRepeat: true,
    days: series.days,
    numberOfClasses: 1,
  });
  for (const field of ['tillDate', 'classTitle', 'description']) expect(request).not.toHaveProperty(field);
});

test('a single class that is to repeat from now on names itself', () => {
  const alone = { isRecursive: false, classesLeft: 0, days: [] };
  const request = changeRequest(formWith({ repeats: true }), { cancelClass: false, series: alone });
  expect(request).toMatchObject({ isRecursive: true, thisClass: true });
});

test('a series keeps its days where one class is moved alone', () => {
  const sent = (scope: Scope) =>
    changeRequest(formWith({ repeats: true }), { cancelClass: false, scope, series });
  expect(sent('thisClass')).toMatchObject({ thisClass: true, days: series.days });
  expect(sent('allClasses')).toMatchObject({ allClasses: true, days: rule.days });
});

const times = { startDate: '5 Mar 2027', startTime: '10:30pm', endDate: '5 Mar 2027', endTime: '11:30pm' };

test.each<['set' | 'left', Partial<ClassTimes>, Partial<ClassTimes>]>([
  ['left', { startDate: '31 Dec 2027' }, { endDate: '31 Dec 2027', endTime: '11:30pm' }],
  ['left', { startTime: '11:45pm' }, { endDate: '6 Mar 2027', endTime: '12:45am' }],
  ['left', { startTime: '09:00pm' }, { endTime: '10:00pm' }],
  ['set', { startTime: '06:00pm' }, { endTime: '11:30pm' }],
  ['set', { startTime: '11:45pm' }, { endDate: '6 Mar 2027', endTime: '12:45am' }],
  ['set', { startDate: '4 Mar 2027' }, { endDate: '4 Mar 2027' }],
  ['set', { endTime: '08:00pm' }, { startTime: '10:30pm', endTime: '08:00pm' }],
])('while its end was %s, %j changes the class to %j', (end, changed, expected) => {
  expect(withEndAlong(times, changed, end === 'set')).toEqual({ ...times, ...changed, ...expected });
});

test('a class does not last until morning because its end was set first', () => {
  const endFirst = { ...times, startTime: '09:00am', endTime: '08:00pm' };
  const evening = withEndAlong(endFirst, { startTime: '08:00pm' }, true);
  expect(evening).toEqual({ ...times, startTime: '08:00pm', endTime: '09:00pm' });
});

test('in another time zone a class is at the same instant', () => {
  const zone = accountZone.getState();
  const now = Date.now();
  setAccountZone(new Date(now - 150 * 60_000).toLocaleString('sv').replace(' ', 'T'), now);
  expect(timesFrom(zone, times)).toEqual({ ...times, startTime: '08:00pm', endTime: '09:00pm' });
  accountZone.replace({});
});
