import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DateField } from '@/platform/controls/DateField';
import { firstSlot } from '../records/slotRules';
import { AvailabilitySlotRow } from './AvailabilitySlotRow';

jest.useFakeTimers({ now: new Date(2025, 2, 5, 15, 47) });

test.each([
  [{}, 23, { days: '', start: '11:00pm', end: '12:00am' }],
  [{ days: 'Select Days', end: '09:00pm' }, 15, { days: '', start: '03:00pm', end: '04:00pm' }],
  [
    { days: 'Sunday,Monday,Monday', start: '09:30am' },
    15,
    { days: 'Monday,Sunday', start: '09:30am', end: '03:47pm' },
  ],
])('%j at %d:47 starts as %j', (given, hour, slot) => {
  expect(firstSlot(given, new Date(2025, 2, 5, hour, 47))).toEqual(slot);
});

test('the host hears of the start and of every change', () => {
  const report = jest.fn();
  render(<AvailabilitySlotRow index={0} showEndDate={false} updateAvailableTime={report} />);
  fireEvent.press(screen.getByRole('button', { name: 'Days' }));
  for (const name of ['Friday', 'Monday', 'Friday']) fireEvent.press(screen.getByRole('checkbox', { name }));
  act(() => screen.UNSAFE_getByType(DateField).props.onChange(new Date(2025, 2, 5, 0, 30)));

  expect(report.mock.calls).toEqual([
    ['Select Days', '03:00pm', '04:00pm'],
    ['', '03:00pm', '04:00pm'],
    ['Friday', '03:00pm', '04:00pm'],
    ['Monday,Friday', '03:00pm', '04:00pm'],
    ['Monday', '03:00pm', '04:00pm'],
    ['Monday', '12:30am', '04:00pm'],
  ]);
  expect(screen.queryByLabelText('Delete slot')).toBeNull();
});
