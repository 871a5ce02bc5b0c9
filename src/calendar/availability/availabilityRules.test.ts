import { checkAvailability, slotsOf, weeklyDemos } from './availabilityRules';

const slot = (days: string, start = '10:00am', end = '12:00pm') => ({ days, start, end });

test.each([
  [[slot('Monday,Wednesday,Friday')], '2', 50, 12],
  [[slot('Monday,Wednesday,Friday'), slot('Select Days'), slot('')], '2 at most', 30, 24],
  [[slot('Monday', '10:00pm', '01:00am')], '1', 30, 6],
  [[slot('Monday', '10:00am', '10:00am')], '1', 30, 0],
  [[slot('Monday')], '', 30, 0],
])('%j with "%s" students and %d minutes is %d demos', (slots, students, minutes, demos) => {
  expect(weeklyDemos({ slots, students }, minutes)).toBe(demos);
});

test.each([
  [[slot('Monday'), slot('Select Days')], '', 'Please select days'],
  [[slot('Monday')], '0', 'Please enter number of students'],
  [[slot('Monday')], 'many', 'Please enter number of students'],
  [[slot('Monday')], '3', 'Please select a valid until date'],
])('%j with "%s" students lacks something', (slots, students, problem) => {
  expect(checkAvailability({ slots, students, validity: { expires: true } })).toEqual({ problem });
});

test("the server's ranges go back as numbered slots, without a date that no longer counts", () => {
  const slots = slotsOf({ '930-1200': ['Monday', 'Friday'], '2300-030': ['Sunday'] });
  const lastDay = new Date(2027, 0, 5);
  const sent = (expires: boolean) =>
    checkAvailability({ slots, students: '2', validity: { expires, lastDay } }).fields;
  expect(sent(false)).toEqual({
    'slotDay-0': ['Monday', 'Friday'],
    'slotStartTime-0': '09:30am',
    'slotEndTime-0': '12:00pm',
    'slotDay-1': ['Sunday'],
    'slotStartTime-1': '11:00pm',
    'slotEndTime-1': '12:30am',
    totalSlots: 2,
    numberOfStudents: 2,
  });
  expect(sent(true)?.endDate).toBe('05/01/2027');
});
