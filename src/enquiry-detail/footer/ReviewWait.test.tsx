import { act, render, screen } from '@testing-library/react-native';
import { accountZone } from '@/services/dates/accountClock';
import { ReviewWait } from './ReviewWait';

let mockIsInFront = true;
jest.mock('@/services/navigation/screenHooks', () => ({ useIsInFront: () => () => mockIsInFront }));

beforeEach(() => {
  mockIsInFront = true;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** The server names no zone, and the phone is abroad. */
function waitWith(secondsLeft: number, reload = jest.fn()) {
  accountZone.replace({ minutesAheadOfUtc: -240 });
  const created = new Date(Date.now() + (secondsLeft - 3600 - 240 * 60) * 1000);
  const enquiryCreated = created.toISOString().replace('Z', '');
  const detail = { enquiryCreated, seekerName: 'Priya', reviewRequiredNumber: 1 };
  render(<ReviewWait detail={detail} onHourOver={reload} />);
  return reload;
}

test('counts down, then asks until the server ends the wait', async () => {
  const reload = waitWith(9.5);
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
  const reload = waitWith(-60, jest.fn().mockReturnValue(new Promise(() => {})));
  await pass(30);
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a covered page asks nothing until it is in front again', async () => {
  const reload = waitWith(5);
  mockIsInFront = false;
  await pass(30);
  expect(reload).not.toHaveBeenCalled();
  mockIsInFront = true;
  await pass(5);
  expect(reload).toHaveBeenCalledTimes(1);
});
