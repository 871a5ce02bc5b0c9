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
  const before = newsCount();
  tell('background');
  jest.advanceTimersByTime(seconds * 1000);
  tell('inactive');
  tell('active');
  tell('active');
  expect(newsCount() - before).toBe(times);
});
