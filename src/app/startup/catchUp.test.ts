import { type AppStateName, onAppStateChange } from '@/platform/lifecycle';
import { NavigationService } from '@/services/navigation/NavigationService';
import { store } from '@/services/store/store';
import { catchUpAfterBreaks } from './catchUp';

jest.mock('@/platform/lifecycle', () => ({ onAppStateChange: jest.fn(() => () => undefined) }));

test.each([
  [29, 0],
  [31, 1],
])('after %i minutes away home loads again %i times', (minutes, times) => {
  jest.useFakeTimers();
  jest.spyOn(NavigationService, 'isHomeOpen').mockReturnValue(true);
  catchUpAfterBreaks();
  const tell = (state: AppStateName) => jest.mocked(onAppStateChange).mock.lastCall?.[0](state);
  const refreshes = () => store.getState().filter.refreshMessageListCount;
  const before = refreshes();
  tell('background');
  jest.advanceTimersByTime(minutes * 60_000);
  tell('inactive');
  tell('active');
  tell('active');
  expect(refreshes() - before).toBe(times);
});
