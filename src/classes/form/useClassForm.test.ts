import { fakeServer } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
import { accountZone } from '@/services/dates/accountClock';
import { blankForm } from './classForm';
import { firstRepeatRule } from './repeat';
import { useClassForm } from './useClassForm';

fakeServer();

const DAY = { startDate: '5 Mar 2027', endDate: '5 Mar 2027' };

test('a class has its set hours again when its start is changed and changed back', () => {
  const { result } = renderHook(() =>
    useClassForm(() => blankForm({ ...DAY, startTime: '05:00pm', endTime: '06:00pm' }), 1),
  );
  const ends = [
    { endTime: '06:30pm' },
    { startTime: '07:00pm' },
    { startTime: '05:00pm' },
    { startTime: '05:30pm' },
  ].map((change) => {
    act(() => result.current.changeTimes(change));
    return result.current.form.endTime;
  });
  expect(ends).toEqual(['06:30pm', '08:30pm', '06:30pm', '06:30pm']);
});

test('a weekday that was picked by mistake leaves no trace in the series', () => {
  const times = { ...DAY, startTime: '05:00pm', endTime: '06:00pm' };
  const rule = { ...firstRepeatRule(DAY.startDate), days: ['WEDNESDAY', 'FRIDAY'] };
  const { result } = renderHook(() => useClassForm(() => ({ ...blankForm(times), rule }), 1));
  const days = ['6 Mar 2027', '10 Mar 2027', '11 Mar 2027', '12 Mar 2027'].map((startDate) => {
    act(() => result.current.changeTimes({ startDate }));
    return result.current.form.rule.days.join();
  });
  expect(days).toEqual(['WEDNESDAY,SATURDAY', 'WEDNESDAY,FRIDAY', 'WEDNESDAY,THURSDAY', 'WEDNESDAY,FRIDAY']);
});

test("by another time zone's clock a series keeps its last day, and its class the end that was set", () => {
  const times = { ...DAY, startTime: '01:00am', endTime: '02:00am' };
  const rule = { ...firstRepeatRule(DAY.startDate), days: ['MONDAY', 'FRIDAY'], endDate: '28 May 2027' };
  const { result } = renderHook(() => useClassForm(() => ({ ...blankForm(times), rule }), 1));
  act(() => result.current.changeTimes({ endTime: '03:00am' }));
  accountZone.replace({ minutesAheadOfUtc: 180 });
  act(() => result.current.changeClock({ minutesAheadOfUtc: 330 }));
  accountZone.replace({});
  expect(result.current.form).toMatchObject({
    startDate: '4 Mar 2027',
    startTime: '10:30pm',
    endTime: '12:30am',
  });
  expect(result.current.form.rule).toMatchObject({ days: ['THURSDAY', 'SUNDAY'], endDate: '27 May 2027' });
  act(() => result.current.changeTimes({ startTime: '11:00pm' }));
  expect(result.current.form.endTime).toBe('12:30am');
});

test('a time zone that was picked by mistake, and put back in a form opened later, leaves a series on its days', () => {
  // A Wednesday's class by then, of a series that was saved as one on Thursdays.
  const times = { startDate: '3 Mar 2027', startTime: '10:30pm', endDate: '3 Mar 2027', endTime: '11:30pm' };
  const rule = { ...firstRepeatRule(times.startDate), days: ['THURSDAY'] };
  const { result } = renderHook(() => useClassForm(() => ({ ...blankForm(times), rule }), 1));
  accountZone.replace({ minutesAheadOfUtc: 330 });
  act(() => result.current.changeClock({ minutesAheadOfUtc: 180 }));
  accountZone.replace({});
  expect(result.current.form).toMatchObject({ startDate: '4 Mar 2027', rule: { days: ['THURSDAY'] } });
});
