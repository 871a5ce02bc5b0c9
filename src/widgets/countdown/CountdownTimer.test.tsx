import { act, render, screen } from '@testing-library/react-native';
import { type AppStateName, onAppStateChange } from '@/platform/lifecycle';
import { clock } from '@/services/clock';
import { CountdownTimer } from './CountdownTimer';

jest.mock('@/platform/lifecycle', () => ({ onAppStateChange: jest.fn(() => () => undefined) }));
jest.useFakeTimers();

const shown = () =>
  screen
    .getAllByText(/^\d+$/)
    .map(({ children }) => children[0])
    .join(':');
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const appBecomes = (state: AppStateName) =>
  act(() => jest.mocked(onAppStateChange).mock.lastCall?.[0](state));

/** A phone runs no timers in the background; only its clock goes on. */
function stayInBackground(seconds: number) {
  appBecomes('background');
  jest.setSystemTime(clock.now() + seconds * 1000);
  appBecomes('active');
}

test.each([
  [90_061, '01:01:01:01'],
  [3661.9, '01:01:01'],
  [100 * 86_400, '100:00:00:00'],
  [-5, '00:00:00'],
  [Number.NaN, '00:00:00'],
])('%d seconds read %s', (until, text) => {
  render(<CountdownTimer until={until} />);
  expect(shown()).toBe(text);
});

test('it reports every second, saves every five, and ends once', () => {
  const events = { onFinish: jest.fn(), updateTimer: jest.fn(), saveDuration: jest.fn() };
  render(<CountdownTimer until={6} {...events} />);
  wait(5.9);
  expect(events.onFinish).not.toHaveBeenCalled();
  wait(20);
  expect(shown()).toBe('00:00:00');

  screen.rerender(<CountdownTimer until={3} {...events} />);
  wait(20);
  expect(events.updateTimer.mock.calls.flat()).toEqual([5, 4, 3, 2, 1, 0]);
  expect(events.saveDuration).toHaveBeenCalledTimes(1);
  expect(events.onFinish).toHaveBeenCalledTimes(1);
});

test('a redraw does not restart it, and a new time moves it', () => {
  const updateTimer = jest.fn();
  render(<CountdownTimer until={50} />);
  wait(10);
  screen.rerender(<CountdownTimer until={50} size={20} />);
  expect(shown()).toBe('00:00:40');

  screen.rerender(<CountdownTimer until={20} updateTimer={updateTimer} />);
  expect(shown()).toBe('00:00:20');
  wait(2);
  expect(updateTimer.mock.calls.flat()).toEqual([19, 18]);
});

test('time in the background is made up at once, and only once', () => {
  const onFinish = jest.fn();
  render(<CountdownTimer until={100} onFinish={onFinish} />);
  stayInBackground(40);
  expect(shown()).toBe('00:01:00');
  appBecomes('inactive');
  appBecomes('active');
  expect(shown()).toBe('00:01:00');

  stayInBackground(200);
  expect(shown()).toBe('00:00:00');
  wait(1);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test("it goes on though the phone's clock is set back", () => {
  render(<CountdownTimer until={30} />);
  stayInBackground(-3 * 3600);
  wait(10);
  expect(shown()).toBe('00:00:20');
});

test('nothing is reported after it has gone', () => {
  const report = jest.fn();
  render(<CountdownTimer until={8} onFinish={report} updateTimer={report} saveDuration={report} />).unmount();
  wait(10);
  expect(report).not.toHaveBeenCalled();
});
