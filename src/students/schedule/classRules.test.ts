import { cancelRecordOf, countedHoursOf, phaseOf } from './classRules';

test.each([
  ['05T16:44:59', '05T17:00:00', '05T18:00:00', 'other'],
  ['05T16:45:00', '05T17:00:00', '05T18:00:00', 'soon'],
  ['05T17:00:00', '05T17:00:00', '05T18:00:00', 'ongoing'],
  ['05T18:00:00', '05T17:00:00', '05T18:00:00', 'other'],
  ['05T23:50:00', '06T00:00:00', '06T01:00:00', 'soon'],
  ['06T00:10:00', '05T23:30:00', '06T00:30:00', 'ongoing'],
])('at %s, a class from %s to %s is %s', (now, start, end, phase) => {
  const times = { startTime: `2027-03-${start}`, endTime: `2027-03-${end}` };
  expect(phaseOf(times, new Date(`2027-03-${now}`))).toBe(phase);
});

test.each([
  [{ status: 'Completed', classPaid: true }, '1 Hour - Paid', 'hour paid class'],
  [{ status: 'Absent' }, '1 Hour - Free', 'hour free class'],
  [{ status: 'COMPLETED', classPaid: true }, '1 Hour', 'hour paid class'],
  [{ status: 'Pending', classPaid: true }, '1 Hour', 'hour  class'],
  [{ status: 'Completed', noPayment: true }, '1 Hour', 'hour  class'],
])('what %p counts as', (item, label, words) => {
  expect(countedHoursOf({ hours: 1, ...item })).toEqual({
    label,
    explanation: expect.stringContaining(words),
  });
});

test('a cancellation names every invitee, and rewrites either form of a time', () => {
  const attendeeList = [{ attendeeId: 9 }, { attendeeId: 4 }];
  const details = {
    courseSessionId: 7,
    date: '05-03-2027',
    startTime: '17:45 PM',
    endTime: '06:45pm',
    attendeeList,
  };
  expect(cancelRecordOf(7, details)).toMatchObject({
    attendeeIds: [9, 4],
    date: '05/03/2027',
    startTime: '05:45pm',
    endTime: '06:45pm',
  });
});
