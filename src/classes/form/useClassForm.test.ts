import { fakeServer } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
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
