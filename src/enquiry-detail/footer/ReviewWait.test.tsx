import { act, render, screen } from '@testing-library/react-native';
import { ReviewWait } from './ReviewWait';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

function waitWith(secondsLeft: number, keepsAsking: boolean, reload = jest.fn()) {
  const enquiryCreated = new Date(Date.now() + (secondsLeft - 3600) * 1000).toISOString();
  const detail = { enquiryCreated, seekerName: 'Priya', reviewRequiredNumber: 1 };
  render(<ReviewWait detail={detail} onHourOver={reload} keepsAsking={keepsAsking} />);
  return reload;
}

test('counts down, then asks until the server ends the wait', async () => {
  const reload = waitWith(10, true);
  expect(screen.getByText('1 more review')).toBeTruthy();
  expect(screen.getByText('Contact Priya in 00 min 10 sec.')).toBeTruthy();
  await pass(9);
  expect(screen.getByText('Contact Priya in 00 min 01 sec.')).toBeTruthy();
  expect(reload).not.toHaveBeenCalled();

  await pass(1);
  expect(reload).toHaveBeenCalledTimes(1);
  await pass(10);
  expect(reload).toHaveBeenCalledTimes(3);
  screen.unmount();
  await pass(10);
  expect(reload).toHaveBeenCalledTimes(3);
});

test('lets a slow server answer before it asks again', async () => {
  const reload = waitWith(-60, true, jest.fn().mockReturnValue(new Promise(() => {})));
  await pass(30);
  expect(reload).toHaveBeenCalledTimes(1);
});

test.each([
  [5, 1],
  [-60, 0],
  [4000, 0],
])(
  'without `keepsAsking`, %d seconds left end in %d reloads and no countdown',
  async (secondsLeft, reloads) => {
    const reload = waitWith(secondsLeft, false);
    await pass(30);
    expect(reload).toHaveBeenCalledTimes(reloads);
    expect(screen.queryByText(/Contact Priya/)).toBeNull();
  },
);
