import type { ClassDetails } from './api';
import { formOf, questionBefore, scopesOf } from './scheduledClass';

const event = { courseSessionId: 1, date: '16-03-2027', startTime: '23:00 PM', endTime: '00:00 AM' };
const inSeries = (left: number, following: number): ClassDetails => ({
  event,
  recurringCourseSession: { isRecursive: true, days: ['tuesday'], numberOfClasses: 12 },
  totalNonConductingClasses: left,
  followingClassesCount: following,
});

test.each<[string, ClassDetails, string[] | string | undefined]>([
  ['the third of eight', inSeries(8, 5), ['thisClass', 'thisAndFollowingClasses', 'allClasses']],
  ['the first of eight', inSeries(8, 7), ['thisClass', 'thisAndFollowingClasses']],
  ['the last of eight', inSeries(8, 0), ['thisClass', 'allClasses']],
  ['the only one left', inSeries(1, 0), 'confirmation'],
  ['a single class', { event, recurringCourseSession: {} }, 'confirmation'],
])('what is asked before %s is cancelled', (_, details, asked) => {
  const question = questionBefore(details, formOf(details), true);
  expect(question === 'scope' ? scopesOf(details).map(({ scope }) => scope) : question).toEqual(asked);
});

test.each([
  ['00:00 AM', '17 Mar 2027', '12:00am'],
  ['00:30 AM', '17 Mar 2027', '12:30am'],
])('a late class that ends at %s can be saved as it is', (written, endDate, endTime) => {
  expect(formOf({ event: { ...event, endTime: written } })).toMatchObject({ endDate, endTime });
});

test.each([
  ['COURSE_12_C_Programming', { type: 'COURSE', id: '12', courseName: 'C_Programming' }],
  ['null_null_null', undefined],
])('the category %s', (unlimitedSubCategory, category) => {
  expect(formOf({ event, unlimitedSubCategory }).category).toEqual(category);
});
