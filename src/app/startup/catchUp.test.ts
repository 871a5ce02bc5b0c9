import { type AppStateName, onAppStateChange } from '@/platform/lifecycle';
import { newsCount } from '@/services/news';
import { catchUpAfterBreaks } from './catchUp';

jest.mock('@/platform/lifecycle', () => ({ onAppStateChange: jest.fn(() => () => undefined) }));

test.each([
  [50, 0],
  [70, 1],
])('after %i seconds away pages load again %i times', (seconds, times) => {
  jest.useFakeTimers();
  catchUpAfterBreaks();
  const tell = (state: AppStateName) => jest.mocked(onAppStateChange).mock.lastCall?.[0](state);
  // The phone's running time stands still while it sleeps.
  const sleep = () => jest.setSystemTime(Date.now() + seconds * 1000);
  for (const pass of [() => jest.advanceTimersByTime(seconds * 1000), sleep]) {
    const before = newsCount();
    tell('background');
    pass();
    tell('inactive');
    tell('active');
    tell('active');
    expect(newsCount() - before).toBe(times);
    // What follows comes after the clock was set back.
    jest.setSystemTime(Date.now() - 3_600_000);
  }
});
