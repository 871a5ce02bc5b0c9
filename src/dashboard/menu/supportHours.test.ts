import { isCustomerCriticalServiceOnline, isCustomerServiceOnline } from './supportHours';

test.each([
  ['Monday', '2027-01-04T09:29:59', false, true],
  ['Monday', '2027-01-04T09:30:00', true, true],
  ['Tuesday', '2027-01-05T10:05:00', true, true],
  ['Friday', '2027-01-08T17:30:59', true, true],
  ['Friday', '2027-01-08T17:31:00', false, true],
  ['Saturday', '2027-01-09T12:00:00', false, true],
  ['Sunday', '2027-01-10T12:00:00', false, true],
  ['Sunday', '2027-01-10T07:59:59', false, false],
  ['Sunday', '2027-01-10T08:00:00', false, true],
  ['Wednesday', '2027-01-06T21:59:59', false, true],
  ['Wednesday', '2027-01-06T22:00:00', false, false],
])('on %s %s support is open: %s, and for critical issues: %s', (_day, time, regular, critical) => {
  const now = new Date(time);
  expect([isCustomerServiceOnline(now), isCustomerCriticalServiceOnline(now)]).toEqual([regular, critical]);
});
