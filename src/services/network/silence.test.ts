import { hearServer, isServerSilent, waitForAnswer } from './silence';

test('a minute without an answer is silence, unless the phone has slept through it', () => {
  jest.useFakeTimers();
  waitForAnswer();
  jest.setSystemTime(Date.now() + 300_000);
  jest.advanceTimersByTime(5000);
  expect(isServerSilent()).toBe(false);
  jest.advanceTimersByTime(55_000);
  expect(isServerSilent()).toBe(true);
  hearServer();
  expect(isServerSilent()).toBe(false);
});
